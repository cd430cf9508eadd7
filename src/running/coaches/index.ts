export { ChatBubble } from './ChatBubble';
export * from './directory';
export { COACH_VIDEO_ID_MAP } from './sampleContent';
