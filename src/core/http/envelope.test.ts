import { failureMessage } from './envelope';

test.each([
  [{ code: 1, message: 'Too much' }, 'Too much'],
  [{ code: 1, message: '' }, undefined],
  [null, undefined],
  [
    // As Android says it of a file that is not there.
    new Error("Call to function 'Download.start' has been rejected.\n→ Caused by: HTTP 404"),
    'HTTP 404',
  ],
])('members read of %j: %s', (failure, text) => {
  expect(failureMessage(failure)).toBe(text);
});
