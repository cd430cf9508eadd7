interface BluetoothDevice {
  id?: string | null;
  name?: string | null;
}

/** Tells two treadmills of one model apart by the end of their ids. */
export function formatBLEDeviceName(name: string | null | undefined, id: string | null | undefined): string {
  if (!name || !id || name.length < 4) return 'UNKNOWN';
  return `${name}-${id.slice(-4)}`.replace(' ', '');
}

export type { BluetoothDevice };
