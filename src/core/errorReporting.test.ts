import { errorReports } from '@/platform/errorReports';

import { addBreadcrumb, captureException, captureMessage, reportError } from './errorReporting';

jest.mock('@/platform/errorReports', () => ({
  errorReports: {
    init: jest.fn(),
    exception: jest.fn(),
    message: jest.fn(),
    breadcrumb: jest.fn(),
  },
}));

const exception = jest.mocked(errorReports.exception);
beforeEach(() => exception.mockClear());

const settings = {
  url: '/api/member/info?code=77',
  headers: { Authorization: 'Bearer secret-token' },
  data: '{"password":"secret-word"}',
};

test.each([
  [
    'the HTTP client',
    Object.assign(new Error('Network Error'), { code: 'ERR_NETWORK', config: settings }),
    { code: 'ERR_NETWORK' },
  ],
  ['an expired login', settings, {}],
])('a failure of %s tells which request it was, without its token and body', (_, failure, told) => {
  captureException(failure, { screen: 'home' });
  const [reported, extras] = exception.mock.calls[0] ?? [];
  expect(reported).toBeInstanceOf(Error);
  expect(extras).toMatchObject({ screen: 'home', path: '/api/member/info', ...told });
  expect(JSON.stringify([extras, { ...(reported as Error) }, String(reported)])).not.toMatch(
    /secret|77/,
  );
});

test('other errors go as they are, with their extras', () => {
  const error = new Error('broken');
  reportError(error, true, { screen: 'home' });
  expect(exception).toHaveBeenCalledWith(error, { isFatal: true, screen: 'home' });
  reportError(error);
  expect(exception).toHaveBeenLastCalledWith(error, { isFatal: false });
});

test('messages and breadcrumbs have their usual levels', () => {
  captureMessage('odd reply');
  expect(errorReports.message).toHaveBeenCalledWith('odd reply', 'error', undefined);
  addBreadcrumb('opened', { id: 1 });
  expect(errorReports.breadcrumb).toHaveBeenCalledWith({
    category: 'app',
    message: 'opened',
    level: 'info',
    data: { id: 1 },
  });
});
