export const howManyDaysScreenTestIDs = { screen: 'how-many-days-screen' };
export const whatDaysScreenTestIDs = { screen: 'what-days-screen' };
export const whenLongRunScreenTestIDs = { screen: 'when-long-run-screen' };
