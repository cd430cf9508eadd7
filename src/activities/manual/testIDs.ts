/*
 * Builds the test identifiers of the manual entry flow from three prefixes: one for the type
 * tiles, one for the details and one for the summary. The prefix keeps equal fields apart: the
 * distance is manual-activity-details-screen-distance-selector in the one and
 * manual-activity-summary-screen-distance in the other.
 */
import type { RunType } from '@/api/enums';

const type = (name: string) => `manual-activities-types-${name}`;
const details = (name: string) => `manual-activity-details-screen-${name}`;
const summary = (name: string) => `manual-activity-summary-screen-${name}`;

/** Of the run types that can be entered by hand. */
export const runTileTestIDs: Partial<Record<RunType, string>> = {
  EASY_RUN: type('easy'),
  LONG_RUN: type('long'),
  INTERVALS: type('intervals'),
  TEMPO: type('tempo'),
  HILLS: type('hills'),
  TAPER_INTERVALS: type('taper'),
  RACE: type('race'),
  WALK_RUN: type('walk-run'),
};

/**
 * These share their prefix with the run tiles, so a name added here must not be taken there.
 */
export const otherTileTestIDs = {
  custom: type('custom'),
  STRENGTH: type('strength'),
  PILATES: type('pilates'),
  MOBILITY: type('mobility'),
};

export const detailsTestIDs = {
  date: details('date-selector'),
  time: details('time-selector'),
  distance: details('distance-selector'),
  duration: details('duration-selector'),
  pace: details('pace-selector'),
  laps: details('configure-laps'),
};

export const summaryTestIDs = {
  type: summary('type'),
  date: summary('date'),
  name: summary('name'),
  distance: summary('distance'),
  duration: summary('duration'),
  pace: summary('pace'),
  description: summary('description'),
  notes: summary('notes'),
  shoe: summary('shoe'),
  save: summary('save'),
};
