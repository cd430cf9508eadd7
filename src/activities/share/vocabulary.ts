import { ActivityType, type PbType } from '@/api';
import { filterOutStartAndEndOfRoute, getRouteSVG, SVG_VIEW_BOX } from '@/running/activity/routeDrawing';
import { START_END_DISTANCE_HIDDEN_THRESHOLD } from '@/text/constants/activities';
import type { Themes } from '@/ui/theme';

import type { ShareWorkoutData } from '../detail/summary/shareWorkoutData';

/** The main picture of a card, in the order in which they are offered. */
export const DataVisualId = {
  PASSPORT: 'PASSPORT',
  ROUTE_AND_METRICS: 'PLOT_WITH_METRICS',
  ROUTE_PLOT: 'ROUTE_PLOT',
  PACE_GRAPH: 'PACE_GRAPH',
  ELEVATION_GRAPH: 'ELEVATION_GRAPH',
  HR_GRAPH: 'HR_GRAPH',
  LAPS_CHART: 'LAPS_CHART',
  DESCRIPTION: 'DESCRIPTION',
} as const;
export type DataVisualId = (typeof DataVisualId)[keyof typeof DataVisualId];

export const BackgroundIdPrimary = { CAMERA: 'CAMERA', GALLERY: 'GALLERY', MAP: 'MAP' } as const;
export const BackgroundIdSecondary = {
  BLANK: 'BLANK',
  GRADIENT_LIGHT: 'GRADIENT_LIGHT',
  GRADIENT_DARK: 'GRADIENT_DARK',
  BURNT_SIENNA: 'BURNT_SIENNA',
  NEPTUNE: 'NEPTUNE',
} as const;
export const BackgroundId = { ...BackgroundIdPrimary, ...BackgroundIdSecondary };
export type BackgroundId = keyof typeof BackgroundId;

export const AdditionalElementId = {
  PLAN_DETAILS: 'PLAN_DETAILS',
  PROFILE_PICTURE: 'PROFILE_PICTURE',
  PLAN_BADGE: 'PLAN_BADGE',
  ROUTE_PLOT: 'ROUTE_PLOT',
} as const;
export type AdditionalElementId = keyof typeof AdditionalElementId;

/** A personal best on the card: its badge, with or without the time. */
export interface SelectedPb {
  type: PbType;
  timeShown: boolean;
}

/** "x,y x,y " within a square. North lies along x. */
export interface ShareRouteSVG {
  path: string;
  size: number;
}

/** Its `routeCoordinates` lack both ends of the run. */
export interface ShareCardData extends ShareWorkoutData {
  routeSVG?: ShareRouteSVG;
}

/** The cards' own copy: its title may change, and its route is cut, since a runner may live at its ends. */
export const toCardData = (data: ShareWorkoutData, windowWidth: number): ShareCardData => ({
  ...data,
  routeSVG: routeDrawingOf(data, windowWidth),
  routeCoordinates: filterOutStartAndEndOfRoute(data.routeCoordinates, START_END_DISTANCE_HIDDEN_THRESHOLD),
});

/** What the runner composes. */
export interface Composition {
  selectedDataVisualId: DataVisualId;
  selectedBackgroundId: BackgroundId;
  /** The photo for a background from camera or gallery. */
  selectedImage?: string;
  selectedAdditionalElements: AdditionalElementId[];
  selectedPbs: SelectedPb[];
  themeOverride: Themes;
}

/** Parts of the passport that the editor photographed, each a JPEG file. */
export interface PassportImages {
  mapBackgroundImage?: string;
  passportBackgroundImage?: string;
  passportElevationGraphImage?: string;
  passportPaceGraphImage?: string;
}

export interface ShareToRouteParams extends Composition, PassportImages {
  shareData: ShareCardData;
}

/** The server's drawing, or else one of our own at the size of the window. */
export function routeDrawingOf(
  { routeSVGPath, routeCoordinates }: ShareWorkoutData,
  windowWidth: number,
): ShareRouteSVG | undefined {
  if (routeSVGPath) return { path: routeSVGPath, size: SVG_VIEW_BOX };
  if (routeCoordinates.length < 2) return undefined;
  // A run due north has no extent to the east: it is a line in the middle.
  const path = getRouteSVG(windowWidth, routeCoordinates)?.replaceAll('NaN', String(windowWidth / 2));
  return path ? { path, size: windowWidth } : undefined;
}

const hasPlanDetails = ({ weekIndex, planLength, planName }: ShareCardData) =>
  !!(weekIndex && planLength) || !!planName;

export const firstComposition = (data: ShareWorkoutData, theme: Themes): Composition => ({
  selectedDataVisualId: DataVisualId.PASSPORT,
  selectedBackgroundId: BackgroundId.MAP,
  selectedAdditionalElements: hasPlanDetails(data) ? [AdditionalElementId.PLAN_DETAILS] : [],
  selectedPbs: [],
  themeOverride: theme,
});

export function offeredVisuals(data: ShareCardData): DataVisualId[] {
  const { distance, movingTime, averageSpeed, uom, uomShort } = data;
  const hasMetrics = !!(distance && movingTime && averageSpeed && uom && uomShort);
  const isOffered: Record<DataVisualId, boolean> = {
    PASSPORT: true,
    PLOT_WITH_METRICS: !!data.routeSVG && hasMetrics,
    ROUTE_PLOT: !!data.routeSVG,
    PACE_GRAPH: data.paceGraph.data.length > 0,
    ELEVATION_GRAPH: data.elevationGraph.data.length > 0,
    HR_GRAPH: data.hrGraph.data.length > 0,
    LAPS_CHART: !!data.laps && !!uom,
    DESCRIPTION: !!data.activityDescription,
  };
  return Object.values(DataVisualId).filter((id) => isOffered[id]);
}

export const isTreadmillRun = ({ activityType }: ShareCardData): boolean => activityType === ActivityType.IndoorRun;

const GRAPHS: DataVisualId[] = [DataVisualId.PACE_GRAPH, DataVisualId.HR_GRAPH, DataVisualId.ELEVATION_GRAPH];
type Choice = Pick<Composition, 'selectedDataVisualId' | 'selectedBackgroundId'>;

export function offeredElements(data: ShareCardData, choice: Choice): AdditionalElementId[] {
  const isOffered: Record<AdditionalElementId, boolean> = {
    PLAN_DETAILS: hasPlanDetails(data),
    PROFILE_PICTURE: true,
    PLAN_BADGE: !!data.linkedPlan && !GRAPHS.includes(choice.selectedDataVisualId),
    ROUTE_PLOT: !!data.routeSVG && choice.selectedBackgroundId !== BackgroundId.MAP,
  };
  return Object.values(AdditionalElementId).filter((id) => isOffered[id]);
}

export const offeredPbs = ({ activityTimes, pbs }: ShareCardData, { selectedDataVisualId }: Choice) =>
  GRAPHS.includes(selectedDataVisualId) ? [] : activityTimes.filter(({ type }) => pbs?.includes(type));

/** Each press goes one further: with its time, without it, not at all. */
export function pressPb(selected: readonly SelectedPb[], type: PbType): SelectedPb[] {
  const before = selected.find((pb) => pb.type === type);
  const others = selected.filter((pb) => pb !== before);
  if (!before) return [...others, { type, timeShown: true }];
  return before.timeShown ? [...others, { type, timeShown: false }] : others;
}

/** Width and height. */
export type CardDimensions = readonly [number, number];
export const DEFAULT_CARD_DIMENSIONS: CardDimensions = [1, 1];
export const AVAILABLE_CARD_DIMENSIONS: readonly CardDimensions[] = [DEFAULT_CARD_DIMENSIONS, [4, 5], [9, 16]];
