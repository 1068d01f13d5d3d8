import { standardFollowApi } from '@/core/api/followApi';
import { SIGNAL_EDIT_TYPE } from '@/core/api/signalProfileApi';
import { formatCurrency } from '@/core/format/number';
import { i18n } from '@/core/i18n';

import type { TwinProduct } from './product';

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
  },
  earnings: { lotsText: (volume) => formatCurrency(volume), sendsEmptyDates: true },
  setup: { accountSources: ['platform'], hasMoneyLimits: true },
  copies: {
    timeText: (time) => String(time || '--'),
    accountJoint: ' #',
    earningsJoint: ' #',
    repeatsComment: true,
    failedOpening: ({ entry }) => entry === 'o',
    isSubscribed: ({ fee_type }) => Number(fee_type) === 1,
    missingFee: '--',
  },
  releases: {
    reviewKeys: { release: 'standardRelease', edit: 'standardEdit' },
    clearsDates: true,
    isCopying: ({ copy_status }) => Number(copy_status) > 0,
    paidBy: ({ sub_fee }) => sub_fee,
    periodTexts: 'labels',
    levelText: (level) => `${level}${i18n.t('originRelease:labels.level')}`,
  },
};
