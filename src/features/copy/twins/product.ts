import type { TradeRegionWarning } from '@/components/dialogs/TradeRegionWarning';
import type { useCountryBusinessPermission } from '@/components/hooks/useCountryBusinessPermission';
import type { ReviewScene } from '@/core/api/contentReviewApi';
import type { FollowApi } from '@/core/api/followApi';
import type { CopyFailLogRecord, CopySubscriptionRecord } from '@/core/api/followCopiesApi';
import type { SignalEarningRecord, SignalFollowerRecord } from '@/core/api/followPublisherApi';
import type { MissedSignalPositions } from '@/core/api/followSetupApi';
import type { CopySignalDetail, CopySignalListItem } from '@/core/api/followSignalsApi';
import type { SignalEditType } from '@/core/api/signalProfileApi';
import type { FollowType } from '@/core/pendingNavigation';
import type { Numeric } from '@/core/trading/types';

import type { FOLLOW_TRADE_CHECK_CONTENT_KEYS } from '../pieces/contentReview';

import type { AccountSource } from './accounts/useFollowAccounts';
import type { TwinTexts } from './texts';

type Permission = ReturnType<typeof useCountryBusinessPermission>;

/**
 * One of the two products that copy between trading accounts: within the broker, and across
 * platforms. Their screens are the same; this is what differs.
 */
export interface TwinProduct {
  /** Its tab of the copy hub. */
  followType: Extract<FollowType, 'OriginPlatform' | 'SpanPlatform'>;
  api: FollowApi;
  texts: TwinTexts;
  routes: {
    signal: 'originPlatformSignalDetails' | 'spanPlatformSignalDetails';
    setup: 'thisplatform' | 'crossPlatform';
    copies: 'originMyCopy' | 'spanMyCopy';
    replenishment: 'originReplenishment' | 'spanReplenishment';
    releases: 'originMyRelease' | 'spanMyRelease';
    releaseForm: 'originReleaseForm' | 'spanReleaseForm';
    edit: 'originEditSignal' | 'spanEditSignal';
    earnings: 'originRecommend' | 'spanRecommend';
    earningsDetail: 'originRecommendDetails' | 'spanRecommendDetails';
  };
  /** Whether the member's country allows it, and what is said where it does not. */
  permission: keyof Pick<Permission, 'standardCopyAllowed' | 'externalCopyAllowed'>;
  regionWarning: NonNullable<Parameters<typeof TradeRegionWarning>[0]['type']>;
  /** Sent when a copy, or what the member publishes, has changed. */
  events: {
    copies: 'originSubscription:refresh' | 'spanSubscription:refresh';
    releases: 'originRelease:refresh' | 'spanRelease:refresh';
  };
  /** What the set-up form is opened with to change a copy. */
  editMode: 'originPlatformEdit' | 'crossPlatformEdit';
  /** What share links and posters call it. */
  shareKey: 'originPlatform' | 'spanPlatform';
  agreement: string;
  reviewScene: ReviewScene;
  editType: SignalEditType;
  square: {
    /** How near the end of the list the next page is asked for. */
    endThreshold: number;
    /** Marks what the platform recommends among all signals. */
    marksRecommended: boolean;
    followers: (signal: CopySignalListItem) => string;
    /** What the way to the member's copies is called. */
    copiesLabel: () => string;
  };
  detail: {
    /** Whether it is known what the signal trades; asked before the signal has come, too. */
    hasOrders: (signal?: CopySignalDetail) => boolean;
    /** Whether a signal in this state can be shared. */
    canShare: (status?: Numeric | null) => boolean;
    isSubscribed: (signal: CopySignalDetail) => boolean;
    /** Whether the figures of a poster come with the currency that they are in. */
    hasPosterCurrency: boolean;
  };
  earnings: {
    /** The lots of a copy on its card. */
    lotsText: (volume?: Numeric) => string;
    /** Whether settlements without a range are asked for with empty dates. */
    sendsEmptyDates: boolean;
  };
  setup: {
    /** Whose accounts can copy. */
    accountSources: readonly AccountSource[];
    /** Whether a copy can end at a gain or a loss. */
    hasMoneyLimits: boolean;
    /** Heads what a follower accepts: a key of `subscriptionCancellation`. */
    rulesTitle: 'followInstructions' | 'title';
  };
  copies: {
    /** Orders of copies come with times that are ready to show, or in unix seconds. */
    timeText: (time: Numeric | undefined) => string;
    /** Between server and login, in the sheet about a position and in the list of earnings. */
    accountJoint: string;
    earningsJoint: string;
    /** Whether the log of openings says the comment again with the signal's order. */
    repeatsComment: boolean;
    /** Whether the log of closings sets both orders' prices and times side by side, or gives the comment. */
    comparesClosings: boolean;
    /** Whether an opening failed, as the row of the log tells it. */
    failedOpening: (record: CopyFailLogRecord) => boolean;
    /** Whether the periods paid for are listed also where the profit is shared. */
    listsAllFees: boolean;
    /** Whether a copy that ends has its positions closed. */
    closesPositions: (copy: CopySubscriptionRecord) => boolean;
    /** What a copy has earned, in the sheet about it. */
    profitText: (profit?: Numeric) => string;
    /** What a copy has earned, above the positions that it missed: the account comes with these. */
    earnedBy: (
      copy: Pick<CopySubscriptionRecord, 'profit' | 'earning_rate'>,
      account?: MissedSignalPositions['mt'],
    ) => { profit?: Numeric; rate?: Numeric };
    /** How the earnings name their sums, and what they say of an order. */
    earningsTexts: () => Record<
      'total' | 'net' | 'volume' | 'openTime' | 'closeTime' | 'comment',
      string
    >;
    /** Stands for what a fee lacks, in the list. */
    missingFee: string;
  };
  releases: {
    /** Under which keys the texts of the two forms are reviewed. */
    reviewKeys: Record<'release' | 'edit', keyof typeof FOLLOW_TRADE_CHECK_CONTENT_KEYS>;
    /** Whether a filter by dates is left without OK to be rid of it. */
    clearsDates: boolean;
    /** Whether followers of a signal share their profit instead of paying by the month. */
    isShared: (record: { fee_type?: Numeric }) => boolean;
    isCopying: (follower: SignalFollowerRecord) => boolean;
    /** Dollars that a follower has paid, in the list and in the sheet. */
    paidBy: (follower: SignalFollowerRecord) => Numeric | undefined;
    paidInAll: (follower: SignalFollowerRecord) => Numeric | undefined;
    /** What all followers of a signal have paid, in the list or in the sheet. */
    totalFeeText: (fee: Numeric | undefined, isSheet?: boolean) => string;
    /** Whether the sheet about a signal tells what was paid back. */
    tellsRefunds: boolean;
    /** Whether sums stand above what followers have paid. */
    hasStatistics: boolean;
    /** When a signal began and ended. */
    timeText: (time?: Numeric) => string;
    settledAt: (earning: SignalEarningRecord) => string;
    /** Where the words for months, quarters and years stand. */
    periodTexts: 'labels' | 'form.units';
    /** Names a level of inviters. */
    levelText: (level: Numeric) => string;
    /** Its part, in percent. */
    rateText: (rate?: Numeric) => string;
  };
}
