import {
  buildFollowTradeContentReviewPayload,
  FOLLOW_TRADE_CHECK_CONTENT_KEYS,
} from './contentReview';

test('sends both texts under the keys of their form, the name first', () => {
  const { checkValues, items } = buildFollowTradeContentReviewPayload({
    keys: FOLLOW_TRADE_CHECK_CONTENT_KEYS.pamm,
    nameValue: 'Steady',
    nameTitle: 'PAMM Name',
    descriptionValue: 'Few trades',
    descriptionTitle: 'Strategy',
  });
  expect(checkValues).toEqual([
    { key: 'pammName', value: 'Steady' },
    { key: 'pammDescription', value: 'Few trades' },
  ]);
  expect(items).toEqual([
    expect.objectContaining({ key: 'pammName', title: 'PAMM Name', maxLength: 40 }),
    expect.objectContaining({ key: 'pammDescription', aiValue: 'Few trades', multiline: true }),
  ]);
});
