export * from './colorMath';
export * from './colors';
export * from './layout';
export * from './makeStyles';
export * from './themeContext';
