import { type BluetoothDevice, formatBLEDeviceName } from '../deviceName';

export const recordTreadmillActivity = {
  start: 'Start',
  startTest: 'Start Test Workout',
  ready: 'Get ready to start',
  disclaimer: 'Ensure safety cord is attached and you have located stop/emergency buttons',
  connect: (treadmill?: BluetoothDevice | null) =>
    treadmill ? `${formatBLEDeviceName(treadmill.name, treadmill.id)} connected` : 'Connect Treadmill',
  speedTarget: (speed?: string | null) => (speed ? `Target ${speed}` : 'Speed target'),
  inclineTarget: (incline?: string | null) => (incline ? `Target ${incline}` : 'Incline'),
  currentSpeed: 'Current Speed',
  pause: 'Pause',
  resume: 'Resume',
  newLap: 'New Lap',
  nextLap: 'Next Lap',
  nextLapEstimated: 'Next Lap (Estimated)',
  lapTime: 'Lap Time',
  lapDistance: 'Lap Distance',
  avgLapSpeed: 'Lap Speed',
  avgLapSpeedEst: 'Est. Lap Speed',
  bleErrorTitle: 'Bluetooth Issue',
  treadmillErrorTitle: 'Treadmill Issue',
  connected: 'Connected',
  statusHeading: {
    first: 'UP FIRST',
    current: 'CURRENT',
    next: 'UP NEXT',
    distance: 'DISTANCE',
    time: 'TIME',
    avgPace: 'AVG. PACE',
    avgSpeed: 'AVG. SPEED',
  },
  restTimer: {
    walkingRest: 'WALKING REST',
    targetPace: (speed?: string | null) => (speed ? `Estimated ${speed}` : ''),
  },
  lapsView: {
    swipeUp: 'Swipe up to see previous',
  },
  completedStepOverview: {
    completedStep: 'Completed',
    workoutComplete: 'Workout Complete',
    lapDistance: 'Lap Distance',
    lapTime: 'Lap time',
    averagePace: 'Avg. Pace',
    averageSpeed: 'Avg. Speed',
  },
  disclaimerModal: {
    title: 'Disclaimer',
    confirm: 'I acknowledge',
    message:
      "When completing a treadmill workout, it is your responsibility to exercise caution and follow all safety guidelines provided by the treadmill's manufacturer. By using our app, you accept all risks and release us from any liability.",
  },
  connectedTreadmillDisclaimerModal: {
    title: 'Disclaimer',
    confirm: 'I acknowledge',
    message:
      'The use of the app to control a treadmill is at your own risk. While we have made every effort to ensure that our app is safe and effective, we cannot guarantee its accuracy or reliability. It is important that you carefully read and follow all safety instructions provided with your treadmill before using our app.',
  },
  safetyKeyPulledModal: {
    title: 'Safety Key Pulled',
    confirm: 'End Workout',
    alarm: 'Sound Alarm',
    alarmBtn: 'Tap to cancel alarm',
    message: 'Are you ok? It looks like the safety key has been pulled on your device. End workout to continue.',
  },
  treadmillDeviceList: {
    title: 'Connect Treadmill',
    searching: 'Searching for devices...',
    confirm: 'Done',
    readCapability: 'Read Data',
    speedCapability: 'Speed Control',
    inclineCapability: 'Incline Control',
  },
  treadmillErrorModal: {
    confirm: 'OK',
  },
  deviceErrorModal: {
    confirm: 'Resume',
    secondary: 'Continue Without Treadmill',
  },
  upgradePlanModal: {
    title: 'Update your plan',
    message: 'Your plan is not compatible with this feature. Please update your plan to continue.',
    confirm: 'Update Your Plan',
    secondary: 'Back',
  },
  notCompatibleModal: {
    title: 'Treadmill Not Compatible',
    message:
      "Oops! We've noticed that this treadmill is not compatible with the Kelvo app. To record this workout please use our standard treadmill workout tracking.",
    primaryBtn: 'Continue with Standard Tracking',
    secondaryBtn: 'End Workout',
  },
};
