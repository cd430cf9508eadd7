import { expoModule } from '../support/nativeHalf';

const granted = async () => ({ granted: true, canAskAgain: true, status: 'granted' });

/** `accelerometer.emit('accelerometerDidUpdate', { x, y, z, timestamp })`, in g and seconds. */
export const accelerometer = expoModule('ExponentAccelerometer', {
  isAvailableAsync: async () => true,
  setUpdateInterval: async () => {},
});
expoModule('ExponentPedometer', {
  isAvailableAsync: async () => true,
  getPermissionsAsync: granted,
  requestPermissionsAsync: granted,
});

// The library asks for all of its sensors as it loads.
for (const sensor of ['DeviceMotion', 'Gyroscope', 'Magnetometer', 'MagnetometerUncalibrated']) {
  expoModule(`Exponent${sensor}`);
}
expoModule('ExpoBarometer');
expoModule('ExpoLightSensor');
