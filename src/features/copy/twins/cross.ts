import { Decimal } from 'decimal.js';

import { crossFollowApi } from '@/core/api/followApi';
import { SIGNAL_EDIT_TYPE } from '@/core/api/signalProfileApi';
import { readAmount } from '@/core/format/amount';
import { formatDate, timestampToFullDateTime } from '@/core/format/date';
import { formatCurrency } from '@/core/format/number';
import { i18n } from '@/core/i18n';

import { getLevelText } from '../pieces/vocabulary';

import { nonZero } from './nonZero';
import type { TwinProduct } from './product';

/** Copying across platforms: the accounts on either side may be held at another broker. */
export const CROSS_COPY: TwinProduct = {
  followType: 'SpanPlatform',
  api: crossFollowApi,
  texts: {
    detail: ['spanPlatformIndex', 'signalDetails'],
    tabs: ['spanPlatformIndex'],
    list: ['spanPlatformIndex', 'spanMore'],
    panel: ['spanPlatformIndex', 'spanPlatformIndex'],
    setup: ['spanPlatformIndex', 'crossPlatform'],
    copies: ['spanMyCopy'],
    releases: ['spanRelease'],
    earnings: ['spanRecommend'],
  },
  routes: {
    signal: 'spanPlatformSignalDetails',
    setup: 'crossPlatform',
    copies: 'spanMyCopy',
    replenishment: 'spanReplenishment',
    releases: 'spanMyRelease',
    releaseForm: 'spanReleaseForm',
    edit: 'spanEditSignal',
    earnings: 'spanRecommend',
    earningsDetail: 'spanRecommendDetails',
  },
  permission: 'externalCopyAllowed',
  regionWarning: 'crossFollow',
  events: { copies: 'spanSubscription:refresh', releases: 'spanRelease:refresh' },
  editMode: 'crossPlatformEdit',
  shareKey: 'spanPlatform',
  agreement: 'cross_follow_agreement',
  reviewScene: 'cross_follow',
  editType: SIGNAL_EDIT_TYPE.CROSS_PLATFORM_COPY,
  square: {
    endThreshold: 0.1,
    marksRecommended: false,
    followers: ({ copy_count_ing = 0, copy_count = 0 }) => `${copy_count_ing} / ${copy_count}`,
    copiesLabel: () => i18n.t('spanPlatformIndex:spanPlatformIndex.labels.myCopy'),
  },
  detail: {
    hasOrders: (signal) => Number(signal?.is_local) === 1,
    // An empty state is no better than one under review.
    canShare: (status) => status === undefined || ![0, 2].includes(Number(status)),
    isSubscribed: () => true,
    hasPosterCurrency: true,
  },
  earnings: { lotsText: (volume = '-') => String(volume), sendsEmptyDates: false },
  setup: {
    accountSources: ['platform', 'external'],
    hasMoneyLimits: false,
    rulesTitle: 'title',
  },
  copies: {
    timeText: (time) => (Number(time) ? timestampToFullDateTime(Number(time)) : '--'),
    accountJoint: '-',
    earningsJoint: '-',
    repeatsComment: false,
    comparesClosings: true,
    failedOpening: ({ close_time }) => !Number(close_time),
    listsAllFees: true,
    closesPositions: () => false,
    profitText: (profit) => formatCurrency(nonZero(profit) ?? '0.00'),
    earnedBy: (_, account) => ({
      profit: account?.follow_profit_amount,
      rate: account?.earning_rate,
    }),
    earningsTexts: () => ({
      total: i18n.t('spanMyCopy:followEarnings.totalCopyProfit'),
      net: i18n.t('spanMyCopy:followEarnings.actualProfit'),
      volume: i18n.t('spanMyCopy:followEarnings.totalCopyVolume'),
      openTime: i18n.t('spanMyCopy:followEarnings.openTime'),
      closeTime: i18n.t('spanMyCopy:followEarnings.commissionTime'),
      comment: i18n.t('spanMyCopy:followEarnings.comment'),
    }),
    missingFee: '-',
  },
  releases: {
    reviewKeys: { release: 'crossRelease', edit: 'crossEdit' },
    clearsDates: false,
    isShared: () => false,
    isCopying: ({ status }) => Boolean(Number(status)),
    paidBy: ({ all_sub_fee }) => all_sub_fee,
    paidInAll: ({ total_performace_fee, freeze_sub_fee }) =>
      Decimal.sum(
        readAmount(total_performace_fee) ?? 0,
        readAmount(freeze_sub_fee) ?? 0,
      ).toNumber(),
    totalFeeText: (fee, isSheet = false) => formatCurrency(isSheet ? nonZero(fee) : fee),
    tellsRefunds: true,
    hasStatistics: true,
    timeText: (time) => formatDate(time, 'YYYY-MM-DD HH:mm'),
    settledAt: ({ calculate_time }) => formatDate(calculate_time, 'YYYY-MM-DD HH:mm'),
    periodTexts: 'form.units',
    levelText: getLevelText,
    rateText: (rate) => (Number(rate) ? Number(rate).toFixed(2) : '0'),
  },
};
