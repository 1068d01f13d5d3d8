import { NavigationService } from '@/core/navigation/NavigationService';
import type { ParamsRead } from '@/core/navigation/routeParams';

/** What a sheet leads to in the reports: a tab of them, and what that starts with. */
export type ReportIbNavigationParams = ParamsRead<'ReportIb'>;

export const openReport = (params: ReportIbNavigationParams): void =>
  NavigationService.navigate('IBAppMain', { screen: 'ReportIb', params });
