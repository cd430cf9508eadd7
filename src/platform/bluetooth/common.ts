/** The systems shorten the UUIDs that the Bluetooth standard assigns, and write them in either case. */
export function fullUuid(uuid: string): string {
  const lower = uuid.toLowerCase();
  return lower.length <= 8 ? `${lower.padStart(8, '0')}-0000-1000-8000-00805f9b34fb` : lower;
}

export const shortUuid = (uuid: string) => (fullUuid(uuid.slice(4, 8)) === uuid ? uuid.slice(4, 8) : uuid);
