/** The light that a scene is painted in, from the sky to the land at our feet. */
export interface Palette {
  sky: readonly string[];
  sun: string;
  light: string;
  /** Land in the haze, and land at our feet. */
  far: string;
  near: string;
  /** Multiplied into the figures. */
  tint: string;
}

export const palettes = {
  dawn: {
    sky: ['#4A2350', '#A83E68', '#F07561', '#FFC48A'],
    sun: '#FFE9C4',
    light: '#FFB070',
    far: '#D96270',
    near: '#2A1230',
    tint: '#FFEBDD',
  },
  sienna: {
    sky: ['#7A2E2B', '#D0533F', '#F59A6B', '#FFD9A0'],
    sun: '#FFF0CF',
    light: '#FFC98A',
    far: '#D66A4E',
    near: '#3A1718',
    tint: '#FFEEDD',
  },
  teal: {
    sky: ['#0C3444', '#15616D', '#30B9A9', '#BDEFD3'],
    sun: '#FFF9E0',
    light: '#D8FFE8',
    far: '#4DB3A5',
    near: '#06212B',
    tint: '#EAFFFB',
  },
  ocean: {
    sky: ['#12275A', '#2A5FA8', '#5FB3D9', '#D7F0E6'],
    sun: '#FFF6D8',
    light: '#E8FFF6',
    far: '#5C9CC4',
    near: '#0B1B3A',
    tint: '#EEF8FF',
  },
  night: {
    sky: ['#0B1026', '#1A2450', '#3A3C7E', '#7A5A9E'],
    sun: '#F4F0E0',
    light: '#A9A6E8',
    far: '#474A8C',
    near: '#080B1C',
    tint: '#C9CCF2',
  },
  gold: {
    sky: ['#8A4B1E', '#D98A2B', '#FFBF44', '#FFE9B0'],
    sun: '#FFFBE6',
    light: '#FFF0B8',
    far: '#D99A3C',
    near: '#33200E',
    tint: '#FFF6DF',
  },
  meadow: {
    sky: ['#1E6B74', '#3FA79A', '#A5DDB4', '#F7EFC2'],
    sun: '#FFFBE0',
    light: '#FFFBD0',
    far: '#7DBB8E',
    near: '#12392F',
    tint: '#FBFFF0',
  },
  berry: {
    sky: ['#2C1145', '#6A1F66', '#C23A6E', '#FF9A76'],
    sun: '#FFE0C4',
    light: '#FF9F8A',
    far: '#A83D74',
    near: '#1C0A2C',
    tint: '#FFE4E6',
  },
  frost: {
    sky: ['#3C5B86', '#7FA3C8', '#BFD6E6', '#FCE6DA'],
    sun: '#FFF8EE',
    light: '#FFEBDD',
    far: '#B4CBE0',
    near: '#35507A',
    tint: '#F1F5FF',
  },
} satisfies Record<string, Palette>;
