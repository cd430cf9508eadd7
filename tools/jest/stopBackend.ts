export default (): void => (globalThis as unknown as { stopTestBackend(): void }).stopTestBackend();
