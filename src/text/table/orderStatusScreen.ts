import { SUPPORT_EMAIL } from '../constants/links';

export const orderStatusScreen = {
  failed: 'Oops, something went wrong when building your plan',
  failedMessage: `Contact ${SUPPORT_EMAIL} and we will fix this as quickly as possible`,
  editLimitMessage:
    'It looks like you’re having trouble selecting the right value here. Please contact us so that we can help you edit your plan.',
  timeLimitMessage:
    'It seems that you may have already finished your plan. Please purchase a new plan, switch to an active plan or get in touch.',
  contactUsBtn: 'Contact us',
  slow: 'This takes longer than usual. You can go on, and we’ll tell you when your plan is ready.',
  goOnBtn: 'Go on without waiting',
  ready: 'Your plan is ready',
  loadingStages: {
    stage1: (isRebuilding: boolean) => (isRebuilding ? 'Re-building your plan' : 'Building your plan'),
    stage3: 'Optimizing your schedule',
    stage4: 'Populating your comments',
    stage5: 'Finalizing your plan',
  },
};
