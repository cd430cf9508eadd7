// One table for each question; the plan's settings and the questionnaire share them.

export const whatsYourStrengthAbilityScreenTestIDs = {
  abilities: {
    beginner: 'strength-ability-abilities-beginner',
    intermediate: 'strength-ability-abilities-intermediate',
    advanced: 'strength-ability-abilities-advanced',
  },
  continue: 'strength-ability-continue',
};

export const whatsStrengthGoalScreenTestIDs = {
  goals: {
    ALL_ROUND_STRENGTH: 'strength-goals-all-round-strength',
    RUNNING_FOCUS: 'strength-goals-running-focus',
  },
  continue: 'strength-goals-continue',
};

export const howLongStrengthSessionsTestIDs = {
  durations: {
    30: 'how-long-strength-strength-sessions-duration-30-mins',
    45: 'how-long-strength-strength-sessions-duration-45-mins',
    60: 'how-long-strength-strength-sessions-duration-60-mins',
  },
  continue: 'how-long-strength-sessions-continue',
};

export const howManyStrengthDaysScreenTestIDs = {
  numberOfDays: {
    1: 'how-many-strength-days-1',
    2: 'how-many-strength-days-2',
    3: 'how-many-strength-days-3',
    4: 'how-many-strength-days-4',
  },
  continue: 'how-many-strength-days-continue',
};

export const whatStrengthDaysScreenTestIDs = {
  daysOfWeek: {
    MONDAY: 'strength-day-monday',
    TUESDAY: 'strength-day-tuesday',
    WEDNESDAY: 'strength-day-wednesday',
    THURSDAY: 'strength-day-thursday',
    FRIDAY: 'strength-day-friday',
    SATURDAY: 'strength-day-saturday',
    SUNDAY: 'strength-day-sunday',
  },
  continue: 'what-strength-days-continue',
};

export const whatEquipmentScreenTestIDs = {
  equipment: {
    BAND: 'equipment-band',
    BARBELL: 'equipment-barbell',
    BENCH: 'equipment-bench',
    BOX: 'equipment-box',
    BW: 'equipment-bw',
    DB: 'equipment-db',
    KB: 'equipment-kb',
    MACHINE: 'equipment-machine',
    PUB: 'equipment-pub',
    STEP: 'equipment-step',
    SWISSBALL: 'equipment-swissball',
  },
  continue: 'what-equipment-continue',
};
