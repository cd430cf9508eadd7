import type { AnimationSource } from '@/platform/animation';
import { Themes } from '@/ui/theme';

export const AppLottie = {
  LOADING_DOTS: 'LOADING_DOTS',
  LOADING_RUNNING_LEG: 'LOADING_RUNNING_LEG',
  HOLD_CONFIRM: 'HOLD_CONFIRM',
  CLOUD_SYNC: 'CLOUD_SYNC',
  FORCE_UPDATE: 'FORCE_UPDATE',
  NOTIFICATION: 'NOTIFICATION',
  WEEK_SYNC: 'WEEK_SYNC',
} as const;
export type AppLottie = keyof typeof AppLottie;

/** The layers that controls recolour. */
export const AppLottieKeyPath = {
  cloud: 'cloud',
  arrows: 'arrows',
  circle1: 'Circle 1',
  circle2: 'Circle 2',
  circle3: 'Circle 3',
  circle4: 'Circle 4',
  circle5: 'Circle 5',
  circle6: 'Circle 6',
  shapeLayer2: 'Shape Layer 2',
} as const;

const inBothThemes: Record<Exclude<AppLottie, 'LOADING_DOTS' | 'LOADING_RUNNING_LEG' | 'NOTIFICATION'>, Loader> = {
  HOLD_CONFIRM: () => require('@assets/lottie/hold_confirm.lottie'),
  CLOUD_SYNC: () => require('@assets/lottie/cloud_sync.lottie'),
  FORCE_UPDATE: () => require('@assets/lottie/force_update.lottie'),
  WEEK_SYNC: () => require('@assets/lottie/week_sync.lottie'),
};

type Loader = () => AnimationSource;

const loaders: Record<Themes, Record<AppLottie, Loader>> = {
  light: {
    ...inBothThemes,
    LOADING_DOTS: () => require('@assets/lottie/loading_dots_light.lottie'),
    LOADING_RUNNING_LEG: () => require('@assets/lottie/loading_running_leg_light.lottie'),
    NOTIFICATION: () => require('@assets/lottie/notification_light.lottie'),
  },
  dark: {
    ...inBothThemes,
    LOADING_DOTS: () => require('@assets/lottie/loading_dots_dark.lottie'),
    LOADING_RUNNING_LEG: () => require('@assets/lottie/loading_running_leg_dark.lottie'),
    NOTIFICATION: () => require('@assets/lottie/notification_dark.lottie'),
  },
};

const lottiesCache: Record<Themes, Partial<Record<AppLottie, AnimationSource>>> = { light: {}, dark: {} };

export function getLottie(theme: Themes = Themes.light, name: AppLottie): AnimationSource {
  return (lottiesCache[theme][name] ??= loaders[theme][name]());
}
