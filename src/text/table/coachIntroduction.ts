export const coachIntroduction = {
  nameTitle: 'Coach Zuvo',
  roleTitle: 'Bristol, United Kingdom\nCo-founder & Head Coach at Kelvo',
  continueBtn: 'Continue',
  audioText:
    "Hi, I’m Zuvo. Welcome to Kelvo!\n\nFirst we'd love to learn a bit more about you and your running.\n\nThis way, we're going to build the perfect plan for you and your goals.",
};
