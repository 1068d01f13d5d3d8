import { post } from '../http/client';
import type { SymbolIconRecord } from '../trading/types';

export const getSymbolSvgList = (params: { image_type: 'png' }) =>
  post<SymbolIconRecord[] | null>('/api/symbol/svg_list', params);
