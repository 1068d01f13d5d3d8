import { periodProgress, remainingParts } from './settlementPeriod';

test.each([
  [50, 0, 150],
  [150, 50, 50],
  [300, 100, 0],
])('at %i a period from 100 to 200 stands at %i percent', (now, percent, remaining) => {
  expect(periodProgress(100, 200, now)).toEqual({ percent, remaining });
});

test.each([
  [90_061, 'formatDays', 1],
  [86_399, 'formatHours', 23],
  [3600, 'formatHours', 1],
  [3599, 'formatMinutes', 59],
  [0, 'formatSeconds', 0],
])('says of %i seconds only the largest unit', (seconds, unit, value) => {
  expect(remainingParts(seconds)).toEqual({ unit, value });
});
