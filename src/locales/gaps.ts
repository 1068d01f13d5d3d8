const keys = (namespace: string, paths: string): string[] =>
  paths.split(' ').map((path) => `${namespace}.${path}`);

const INVITER = keys('common', 'scheTips.email scheTips.superiorName');
const BIO_REVIEW = keys(
  'personalData',
  'bioReviewPendingTitle bioReviewPendingInfo bioReviewRejectedTitle bioReviewRejectedInfo ' +
    'editBioReviewPendingInfo editBioReviewRejectedInfo',
);
const LOCAL_BANK = keys('deposit', 'localBankDeposit.messages.operationFailed');
const CLIENT_STATS = keys('ibCustomer', 'stats.title stats.allTime stats.customerName');
const PLAYER = keys('minePublicize', 'yes no loop autoplay mute');
const DAILY_COMMISSION = keys('myClient', 'dailyCommission');
const PHONE_LENGTH = keys('kyc', 'archive.phoneLengthInvalid');

const MOST = [...BIO_REVIEW, ...LOCAL_BANK, ...CLIENT_STATS, ...PLAYER, ...PHONE_LENGTH];

/** The texts, or groups of texts, that a language leaves to English on purpose. */
export const GAPS: Record<string, readonly string[]> = {
  zhCn: [
    ...PHONE_LENGTH,
    'accountManage.leverageUpdateSuccess',
    'originRelease.form.placeholders.selectSignalType',
    'minePublicize.pcWeb',
  ],
  vn: [...MOST, 'accountManage.leverageUpdateSuccess', 'tabs'],
  zhTw: [...MOST, ...INVITER],
  la: [...MOST, ...INVITER],
  ar: [
    ...MOST,
    ...keys(
      'accountManage',
      'pleaseInputDepositAmount confirmDeposit syncPasswordTitle reloadAccountTitle assignServer ' +
        'accountCreated accountCurrency deposit view pleaseSelectServer reloadAccountListSuccess ' +
        'pleaseInputVerificationCode pleaseInputNewPassword syncPasswordSuccess depositSuccess ' +
        'deleteAccountSuccess updateNicknameSuccess pleaseInputAccountNickname tradePwdSetSuccess ' +
        'readonlyPwdSetSuccess pleaseInputPassword pleaseSelectLeverage noAccount accountOpening ' +
        'firstDepositTip depositNow leverageUpdateSuccess',
    ),
  ],
  ph: [...MOST, ...INVITER, ...DAILY_COMMISSION],
  id: [...MOST, ...INVITER, ...DAILY_COMMISSION],
  es: [...MOST, ...INVITER, ...DAILY_COMMISSION],
  fr: MOST,
  india: [...PLAYER, ...PHONE_LENGTH],
  th: [...PLAYER, ...PHONE_LENGTH],
  ru: [...PLAYER, ...PHONE_LENGTH],
  ug: [...CLIENT_STATS, ...PLAYER, ...PHONE_LENGTH],
  fa: [...BIO_REVIEW, ...CLIENT_STATS, ...PLAYER, ...PHONE_LENGTH],
  jp: [
    ...BIO_REVIEW,
    ...LOCAL_BANK,
    ...CLIENT_STATS,
    ...PLAYER,
    ...keys('ibCustomer', 'accountOpen.memberId accountOpen.superiorName'),
  ],
  pt: [
    ...BIO_REVIEW,
    ...CLIENT_STATS,
    ...DAILY_COMMISSION,
    ...keys('accountManage', 'creditBonus nonLossBonus nonLossBonusTip'),
    'withdraw.withdraw.bonusInfo.title',
    'transfer.transfer.bonusInfo.title',
  ],
};
