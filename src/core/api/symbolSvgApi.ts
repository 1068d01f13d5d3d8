import { ask } from '../http/ask';
import type { SymbolIconRecord } from '../trading/types';

export const getSymbolSvgList = (params: { image_type: 'png' }) =>
  ask<SymbolIconRecord[]>([], '/api/symbol/svg_list', params, { isBackground: true });
