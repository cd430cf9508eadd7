import * as route from '../../src/services/routes/names.ts';
import { screen, type ScreenEntry, type Step } from './entry.ts';

type Entry = Omit<ScreenEntry, 'route' | 'params'>;

const stacks: ScreenEntry['stacks'] = [route.ROUTE_PLAN_EDIT_STACK];
const overview = (entry: Entry) => screen(route.ROUTE_PLAN_EDIT_OVERVIEW, { stacks, ...entry });
const recent = (entry: Entry) => screen(route.ROUTE_CURRENT_PLAN, { stacks, as: 'veteran', ...entry });
const press = (testID: string): Step => ({ press: { testID } });
const failing = (operation: string) => [{ operation, times: 99, status: 500 }];

export const planSettings = {
  overview: overview({ as: 'veteran', shows: { text: 'Pilates plan' } }),
  race: overview({ as: 'friend', shows: { testID: 'start-date' } }),
  olderModel: overview({ as: 'couch', shows: { testID: 'runs-per-week' } }),
  rename: overview({
    as: 'ana',
    steps: [{ press: { button: 'Edit your plan name' } }],
    shows: { button: 'Update' },
  }),
  editLimit: overview({ as: 'limited', steps: [press('running-ability')], shows: { button: 'Contact us' } }),
  timeLimit: overview({ as: 'late', steps: [press('estimated-time')], shows: { text: /already finished/ } }),
  addStrength: overview({
    as: 'friend',
    steps: [press('additional-workout-strength')],
    shows: { button: 'Get started' },
  }),
  deleteStrength: overview({
    as: 'veteran',
    faults: failing('UpdateStrengthV2'),
    steps: [press('strength-plan-management-table-delete'), { press: { button: 'Delete strength' } }],
    shows: { text: 'Something went wrong, please try again' },
  }),
  failed: overview({ as: 'ana', faults: failing('GetWeekDetail'), shows: { button: 'Refresh' } }),
  noPlan: overview({ as: 'new', shows: { testID: 'start-new-plan-button' } }),
  recentPlans: recent({ shows: { testID: 'completed-plan' } }),
  switchPlan: recent({ steps: [press('incomplete-plan')], shows: { testID: 'confirm-switch-button' } }),
  deletePlan: recent({ steps: [press('incomplete-plan-delete-button')], shows: { button: 'Delete plan' } }),
  recentPlansFailed: recent({ faults: failing('AllOrders'), shows: { button: 'Refresh' } }),
  document: screen(route.ROUTE_PLAN_OVERVIEW_PDF, { stacks, as: 'ana', shows: { testID: 'pdf-view' } }),
  share: overview({
    as: 'friend',
    steps: [press('share-plan-cell')],
    leadsTo: route.ROUTE_PLAN_EDIT_SHARE_PLAN,
    shows: { testID: 'qr-btn' },
  }),
  qrCode: overview({
    as: 'veteran',
    steps: [press('share-plan-cell'), press('qr-btn')],
    leadsTo: route.ROUTE_PLAN_EDIT_SHARE_PLAN_QR,
    shows: { testID: 'tap-to-return' },
  }),
};
