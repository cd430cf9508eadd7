const FILLING = { position: 'absolute', inset: 0, width: '100%', height: '100%', objectFit: 'cover' } as const;

/** In a browser the image library draws the page twice more for each new picture, so with nearly every key press. */
export const CardPicture = ({ uri }: { uri: string }) => (
  <img key={uri} src={uri} alt="" decoding="async" draggable={false} style={FILLING} />
);
