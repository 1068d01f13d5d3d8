import { signalIdOf, squareItemOf } from './squareItem';

test('a signal is known by either name of each field', () => {
  const found = { uuid: 7, pamm_name: 'Gold', profile_photo: 'a.png', earning_days: [] };
  const listed = { signal_id: 7, signal_name: 'Gold', apply_image: 'a.png', earning_days: [] };
  expect(squareItemOf(found)).toEqual(squareItemOf(listed));
  expect([signalIdOf(found), signalIdOf({ ...found, signal_id: 8 })]).toEqual([7, 8]);
});
