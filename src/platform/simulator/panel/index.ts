import { buildConfig } from '../../buildConfig';
import { showInsets } from '../insets';

const NARROWEST = 900;

/**
 * Shows the app in a frame of a phone's size, with the simulated phone's switches beside it. Answers whether this page
 * is that desk: the app then runs in the frame, where this gives false, and must not start here too.
 */
export function mountPhonePanel(): boolean {
  if (!buildConfig('LOCAL_BACKEND')) return false;
  const isFramed = window.parent !== window;
  if (isFramed) void import('./facilities');
  if (isFramed || window.innerWidth < NARROWEST) {
    showInsets();
    return false;
  }
  void import('./Desk').then(({ showDesk }) => showDesk());
  return true;
}
