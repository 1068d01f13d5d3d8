/*
 * Holds the deposit channels as plain data, each with its currency, limits and display texts, plus
 * extras that only some need, such as bank details or a rounding mode.
 */
import type { PayChannel } from '../../src/core/api/fundingApi';

/**
 * Entries carry no thumb_img, so code that needs a full PayChannel has to add it. Both limits are
 * required as numbers, and the compiler rejects an entry that lacks one.
 */
type Channel = Omit<PayChannel, 'thumb_img'> & { max_pay: number; min_pay: number };

/** The ways to deposit. The notice of the bank transfer is an article. */
export const PAY_CHANNELS: Channel[] = [
  {
    id: 11,
    name: 'Card Payment',
    currency: 'USD',
    time: 'Instant',
    fee: '0%',
    min_pay: 10,
    max_pay: 10_000,
    is_upload_img: '0',
    amount_precision: 2,
  },
  {
    id: 12,
    name: 'Viet QR',
    currency: 'VND',
    time: '1-15 minutes',
    fee: '',
    min_pay: 20,
    max_pay: 5000,
    amount_precision: 0,
    rounding_mode: 'ceil',
  },
  {
    id: 13,
    name: 'Crypto Wallet',
    currency: 'USDT',
    time: '5-30 minutes',
    fee: '1 USDT',
    min_pay: 20,
    max_pay: 50_000,
    amount_precision: 2,
    rounding_mode: 'floor',
  },
  {
    id: 14,
    name: 'Bank Transfer',
    currency: 'USD',
    time: '1-3 working days',
    fee: '',
    min_pay: 50,
    max_pay: 100_000,
    is_upload_img: '1',
    article_id: 501,
    wireBank: {
      account: 'Demo Markets Ltd',
      bank_no: 'GB29 DEMO 6016 1331 9268 19',
      bank_name: 'Demo Bank plc',
      swift_code: 'DEMOGB2L',
      bank_address: '1 Example Street, London',
      account_address: 'Please give your member ID as the reference',
    },
  },
];
