// What screens use to format, to move between screens and to ask for the login, in one place.
import { Platform } from 'react-native';

export { SCREEN_HEIGHT, SCREEN_WIDTH, scaleSize } from '@/components/theme/screenSize';
export { hexToRgb, hexToRgba } from '@/core/colorText';
export { hideLoading, showLoading } from '@/core/events';
export { Currency, CurrencySymbol } from '@/core/format/currencies';
export * from '@/core/format/date';
export * from '@/core/format/duration';
export { checkStatus } from '@/core/format/kycStatus';
export {
  absValue,
  calculateProfitLossRatio,
  formatCurrency,
  formatInteger,
  formatNumber,
  formatPercentage,
  signValue,
} from '@/core/format/number';
export { appendUrlParam, buildAgreementViewerUrl, getBestDomain } from '@/core/links';
export { formatFullName, smartCombineByName } from '@/core/names';
export { getCurrentAppMode, shouldEnterIBMode, switchAppMode } from '@/core/navigation/appMode';
export { getCurrentRouteName, navigationRef } from '@/core/navigation/navigationRef';
export { NavigationService } from '@/core/navigation/NavigationService';
export { LOGIN_EXPIRED_NO_POPUP_WHITELIST, PUBLIC_ROUTES } from '@/core/navigation/routes';
export { isPublicRoute, isPublicTabRoute, requireAuth } from '@/core/navigation/rules';
export { useAppNavigation, useAppRoute, useNavigation } from '@/core/navigation/useAppNavigation';
export {
  getFollowSettings,
  isCrossFollowEnabled,
  isFollowEnabled,
  isFollowFeatureEnabled,
  isPammFollowEnabled,
  isQelFollowEnabled,
} from '@/store/copyProducts';
export { logout } from '@/store/logout';
export {
  clearToken,
  forceUpdateUserInfo,
  getRefreshToken,
  getToken,
  getValidToken,
  isLoggedIn,
  isTokenExpired,
  refreshToken,
  setToken,
} from '@/store/session';

export const isAndroid = (): boolean => Platform.OS === 'android';
export const isWeb = (): boolean => Platform.OS === 'web';
