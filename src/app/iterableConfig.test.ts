import { iterableConfig } from './iterableConfig';

jest.mock('@/platform/buildConfig', () => ({
  buildConfig: (key: string) => ({ APP_URL_SCHEMES: 'com.example.test, com.example' })[key],
}));

test('messages may open web links and the schemes that the build names', () => {
  expect(iterableConfig.allowedProtocols).toEqual(['https', 'com.example.test', 'com.example']);
});
