/** How much the app's fields take of what others read. The backend refuses more. */
export const MOST_CHARACTERS = { title: 125, text: 2350, reportReason: 500, planName: 30 } as const;

/** Of a post; a comment has one. */
export const MOST_PICTURES = 5;
