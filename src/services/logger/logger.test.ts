import { addLogSink, logger, type LogLine } from '.';

function logged(text: string, detail?: unknown): LogLine {
  let line: LogLine | undefined;
  const stop = addLogSink((received) => (line = received));
  logger.info(text, detail);
  stop();
  return line!;
}

test('no line carries a token, an e-mail address, a position or a query', () => {
  const token = 'eyJhbGciOi.eyJzdWIiOiIx.c2ln';
  const line = logged(`Opened kelvo://reset?code=123 for ana+run@example.com with ${token}`, {
    url: 'https://example.com/page?email=ana@example.com',
    idToken: token,
    fix: { latitude: 51.5, longitude: -0.1, accuracy: 5 },
    error: new Error(`401 for ${token}`),
  });
  const text = JSON.stringify([line, (line.detail as { error: Error }).error.message]);
  expect(text).not.toMatch(/eyJ|ana|51\.5|code=|email=/);
  expect(text).toContain('kelvo://reset');
  expect(text).toContain('"accuracy":5');
});
