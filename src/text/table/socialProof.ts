export const socialProof = {
  title: 'You’re in great company!',
  otherRunners: (ability: string, count: string | number) =>
    `There are ${count} other ${ability} runners currently nailing their training with Kelvo`,
  buildingPlan: 'Now we’ll build your personalized plan',
  continueBtn: 'Continue',
};
