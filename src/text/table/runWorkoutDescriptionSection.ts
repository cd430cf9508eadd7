export const runWorkoutDescriptionSection = {
  warmup: 'Warm-up',
  cooldown: 'Cool Down',
  session: 'Session',
  rest: 'Rest',
  repeat: 'Repeat',
  run: 'Run',
  race: 'Race',
  comfortable: 'comfortable',
  conversational: 'conversational',
};
