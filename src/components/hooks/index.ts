// The app's hooks for screens, in one place.
export { useGlobalSecurityAlert } from '@/components/dialogs/securityAlert/useGlobalSecurityAlert';
export { useAppActive } from '@/core/hooks/useAppActive';
export { useDebounce } from '@/core/hooks/useDebounce';
export { useDelayedRender } from '@/core/hooks/useDelayedRender';
export { useMount } from '@/core/hooks/useMount';
export { usePageLifecycle } from '@/core/hooks/usePageLifecycle';
export { usePasskey } from '@/core/hooks/usePasskey';
export { useRequest } from '@/core/hooks/useRequest';
export { useScrollHeader } from '@/core/hooks/useScrollHeader';
export { useSyncedState } from '@/core/hooks/useSyncedState';
export { useThrottle } from '@/core/hooks/useThrottle';
export { useUnMount } from '@/core/hooks/useUnMount';
export { useTradePermission } from '@/store/tradePermission/useTradePermission';
export { useTrade } from '@/store/trading/useTrade';

export { useAIContentReview } from './useAIContentReview';
export { useCheckContentLimitOnPageLifecycle } from './useCheckContentLimitOnPageLifecycle';
export { useDepositTradePermission } from './useDepositTradePermission';
export { useMarket } from './useMarket';
