import { standardFollowApi } from '@/core/api/followApi';
import { SIGNAL_EDIT_TYPE } from '@/core/api/signalProfileApi';
import { formatCurrency } from '@/core/format/number';
import { i18n } from '@/core/i18n';

import type { TwinProduct } from './product';
import { numberText, timeText } from './publisher/figures';

/** Copying between accounts of this broker. */
export const STANDARD_COPY: TwinProduct = {
  followType: 'OriginPlatform',
  api: standardFollowApi,
  texts: {
    detail: ['originDetail'],
    tabs: ['originDetail'],
    list: ['originDetail', 'more'],
    panel: ['originDetail', 'originPlatformIndex'],
    setup: ['originDetail', 'thisPlatform'],
    copies: ['originMyCopy'],
    releases: ['originRelease'],
    earnings: ['originRecommend'],
  },
  routes: {
    signal: 'originPlatformSignalDetails',
    setup: 'thisplatform',
    copies: 'originMyCopy',
    replenishment: 'originReplenishment',
    releases: 'originMyRelease',
    releaseForm: 'originReleaseForm',
    edit: 'originEditSignal',
    earnings: 'originRecommend',
    earningsDetail: 'originRecommendDetails',
  },
  permission: 'standardCopyAllowed',
  regionWarning: 'standardFollow',
  events: { copies: 'originSubscription:refresh', releases: 'originRelease:refresh' },
  editMode: 'originPlatformEdit',
  shareKey: 'originPlatform',
  agreement: 'this_follow_agreement',
  reviewScene: 'this_follow',
  editType: SIGNAL_EDIT_TYPE.STANDARD_COPY,
  square: {
    endThreshold: 0.5,
    marksRecommended: true,
    followers: ({ copy_count = 0 }) => String(copy_count),
    copiesLabel: () => i18n.t('originDetail:originPlatformIndex.labels.myFollow'),
  },
  detail: {
    hasOrders: () => true,
    canShare: (status) => !['0', '2'].includes(String(status)),
    isSubscribed: ({ fee_type }) => Number(fee_type) === 1,
    hasPosterCurrency: false,
  },
  earnings: { lotsText: (volume) => formatCurrency(volume), sendsEmptyDates: true },
  setup: {
    accountSources: ['platform'],
    hasMoneyLimits: true,
    rulesTitle: 'followInstructions',
  },
  copies: {
    timeText: (time) => String(time || '--'),
    accountJoint: ' #',
    earningsJoint: ' #',
    repeatsComment: true,
    comparesClosings: false,
    failedOpening: ({ entry }) => entry === 'o',
    listsAllFees: false,
    closesPositions: ({ fee_type }) => Number(fee_type) !== 1,
    profitText: (profit) => formatCurrency(profit),
    earnedBy: ({ profit, earning_rate = 0 }) => ({ profit, rate: earning_rate }),
    earningsTexts: () => ({
      total: i18n.t('originMyCopy:followEarnings.totalProfit'),
      net: i18n.t('originMyCopy:followEarnings.copyProfit'),
      volume: i18n.t('originMyCopy:followEarnings.totalVolume'),
      openTime: i18n.t('originMyCopy:platformItems.openTime'),
      closeTime: i18n.t('originMyCopy:platformItems.closeTime'),
      comment: i18n.t('originMyCopy:platformItems.remark'),
    }),
    missingFee: '--',
  },
  releases: {
    reviewKeys: { release: 'standardRelease', edit: 'standardEdit' },
    clearsDates: true,
    isShared: ({ fee_type }) => Number(fee_type) === 2,
    isCopying: ({ copy_status }) => Number(copy_status) > 0,
    paidBy: ({ sub_fee }) => sub_fee,
    paidInAll: ({ sub_fee }) => sub_fee,
    totalFeeText: numberText,
    tellsRefunds: false,
    hasStatistics: false,
    timeText,
    settledAt: ({ settle_time }) => timeText(settle_time),
    periodTexts: 'labels',
    levelText: (level) => `${level}${i18n.t('originRelease:labels.level')}`,
    rateText: (rate) => (Number(rate) || 0).toFixed(2),
  },
};
