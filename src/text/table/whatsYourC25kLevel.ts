export const whatsYourC25kLevel = {
  title: 'How active are you currently?',
  subTitle: 'Pick the level that you think suits you best',
  lowDescription: 'I don’t currently participate in any regular exercise',
  moderateDescription: 'I occasionally participate in light to moderate activities such as walking or light workouts',
  highDescription:
    'Whilst I’m not a runner, I regularly engage in other physical activities such as cycling, swimming or other sports',
  continueBtn: 'Continue',
};
