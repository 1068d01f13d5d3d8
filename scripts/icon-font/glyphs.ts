import type { IconName } from '../../src/components/theme/iconMap';

/** A Phosphor icon by its file name, or a drawing of our own on the same grid of 256 units. */
export type Glyph =
  | string
  | { icon: string; scale: number }
  | { lines: string } // centre lines, drawn with the pen of the regular weight
  | { solid: string };

const circle = (x: number, y: number, r: number) =>
  `M${x - r} ${y}a${r} ${r} 0 1 1 ${2 * r} 0a${r} ${r} 0 1 1 ${-2 * r} 0z`;

const candles = {
  lines: 'M40 96h56v72H40zM68 56v40M68 168v40M160 80h56v80h-56zM188 32v48M188 160v40',
};

/** Phosphor's circles are 208 units wide. A check box wants one that fills it. */
const fullCircle = 256 / 208;

export const glyphs: Record<IconName, Glyph> = {
  // Arrows
  'Arrow-up': 'caret-up',
  'Arrow-down': 'caret-down',
  'Arrow-Right': 'caret-right',
  'chevron-left': 'caret-left',
  'chevron-left1': 'caret-left-bold',
  back: { icon: 'caret-left', scale: 1.4 },
  'Arrow-up1': 'arrow-up',
  'Arrow-Right1': 'arrow-right-bold',
  right: 'arrow-right',
  'tp-arrow': 'arrow-up-bold',
  'a-kline_up1': 'arrow-up-bold',
  'a-kline_down1': 'arrow-down-bold',
  triangle: 'caret-down-fill',
  san: { icon: 'caret-down-fill', scale: 0.8 },
  redo: 'arrow-clockwise',
  'refresh-ccw-05': 'arrows-counter-clockwise',
  fullScreen: 'frame-corners',
  'full-screen': 'arrows-out',
  'exit-full-screen': 'arrows-in',
  'chart-fold': 'arrows-in-line-vertical',

  // Signs
  yes: 'check-bold',
  check: 'check',
  check1: 'check-bold',
  gou: 'check-bold',
  Double: 'checks',
  cha: 'x-bold',
  xmark: 'x',
  'x-close': 'x',
  plus: 'plus',
  minus: 'minus',
  dian: 'dot-outline-fill',
  more: 'dots-three-bold',
  more1: 'dots-three-vertical-bold',
  yes1: { icon: 'check-circle-fill', scale: fullCircle },
  radio: { icon: 'circle', scale: fullCircle },
  'radio-check': { icon: 'radio-button-fill', scale: fullCircle },
  'checked-currt': 'check-circle',
  Accept: 'check-square',
  star: 'star-fill',
  star1: 'star',
  'a-love1': 'heart-fill',
  'a-unlove1': 'heart',

  // Notices and states
  success: 'check-circle',
  error: 'x-circle',
  warning: 'warning',
  tan: 'warning-circle',
  wenh: 'question',
  tip: 'lightbulb',
  tz: 'megaphone-simple',
  lps: 'shield-warning',
  hourglass: 'hourglass-medium',
  status_0: 'circle-dashed',
  kyc_none: 'info',
  kyc_pending: 'clock',
  kyc_success: 'check-circle',
  kyc_fail: 'x-circle',
  kyc_tips: 'warning-circle',
  renz: 'seal-check',
  'close-all': 'x-circle',
  'clock-xmark': 'x-circle-fill',
  Nodata: 'tray',

  // Tools
  Search: 'magnifying-glass',
  'a-Search1': 'magnifying-glass',
  'search-line': 'magnifying-glass',
  copySearch: 'list-magnifying-glass',
  copyAdd: 'plus-circle',
  copy: 'copy',
  delete: 'trash',
  revise: 'pencil-simple-line',
  'qel-edit': 'note-pencil',
  filter: 'funnel',
  setting: 'gear-six',
  link: 'link',
  eye: 'eye',
  eye_bi: 'eye-slash',
  eye_bold: 'eye-bold',
  eyes: 'eye',
  eyes1: 'eye-fill',
  download: 'download-simple',
  Upload: 'upload-simple',
  'upload-image': 'image',
  'upload-file': 'folder-open',
  file: 'file-text',
  fileaccount: 'archive',
  Note: 'note',
  play: 'play-circle',
  calendar: 'calendar-blank',
  'date-icon': 'calendar-dots',
  daterange: 'calendar-check',
  circle_time: 'clock',

  // Contact
  phone: 'device-mobile',
  'x-phone': 'phone-x',
  'tel-icon': 'phone',
  'tel-point': 'whatsapp-logo',
  'face-icon': 'telegram-logo',
  mail: 'envelope',
  message: 'envelope-simple',
  messages: 'chat-centered-text',
  'customer-service-line': 'headset',
  'notification-line': 'bell',

  // People and keys
  mine: 'user',
  ib_mine: 'user-circle',
  deposit_user: 'user-circle',
  useraccount: 'identification-card',
  user_scan: 'user-focus',
  'add-user': 'user-plus',
  'bind-user': 'user-check',
  'key-user': {
    lines: `${circle(96, 84, 44)}M16 208c8-44 40-72 80-72c12 0 24 2.5 34 7${circle(188, 132, 28)}M188 160v64M188 200h24`,
  },
  gd_user: 'users',
  'qel-bjgd': 'users',
  ib_customer: 'users-three',
  'pamm-user': 'users-three',
  'secret-key': 'key',
  account_key1: 'password',
  setpsd: 'lock-key',

  // Trading
  Home: 'house',
  ib_panel: 'squares-four',
  market: candles,
  sysbol: candles,
  order: 'clipboard-text',
  Trade: 'chart-line-up',
  'a-Frame1': 'chart-line-up',
  'a-open_kline1': 'chart-line',
  picture: 'chart-line-fill',
  sybok: 'clock-counter-clockwise',
  jiaoyi: 'arrows-down-up',
  mairu: 'trend-up',
  maichu: 'trend-down',
  top_qel: 'trend-up-bold',
  lever: 'scales',
  'qel-gd': { lines: 'M80 80h144v144H80zM32 176V32h144M116 176l28-32 20 20 24-32' },
  'qel-bjfr': 'chart-pie-slice',
  sell_btn: {
    solid:
      'M36 64h184a12 12 0 0 1 11 16l-40 104a12 12 0 0 1-11 8H36a12 12 0 0 1-12-12V76a12 12 0 0 1 12-12z',
  },
  buy_btn: {
    solid:
      'M220 192H36a12 12 0 0 1-11-16L65 72a12 12 0 0 1 11-8h144a12 12 0 0 1 12 12v104a12 12 0 0 1-12 12z',
  },
  trade_left: { lines: 'M32 72h192l-44 112H32z' },
  trade_right: { lines: 'M224 184H32L76 72h148z' },

  // Money
  property: 'wallet',
  Wallet: 'cardholder',
  Wallet_income: 'hand-deposit',
  Wallet_out: 'hand-withdraw',
  rujin: 'arrow-circle-down',
  chujin: 'arrow-circle-up',
  transfer: 'arrows-left-right',
  transfer1: 'swap',
  circle_fee: 'currency-circle-dollar',
  circle_limit: 'gauge',
  deposit_je: 'coins',
  deposit_rj: 'money',
  deposit_time: 'clock',
  'deposit-wallet': 'wallet',
  'deposit-wire': 'globe',
  'deposit-bank': 'bank',
  withdrawal_bank: 'bank',
  withdrawal_bank1: 'credit-card',
  withdrawal_visa: 'credit-card-fill',
  withdrawal_ai: 'sparkle',
  ithdrawal_t: { lines: `${circle(128, 128, 96)}M88 92h80M128 92v84` },

  // Companies
  google: 'google-logo-bold',
  apple: { icon: 'apple-logo-fill', scale: 0.9 },
  PayPal: 'paypal-logo',
};
