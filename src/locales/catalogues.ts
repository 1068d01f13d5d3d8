import type { ResourceLanguage } from 'i18next';

type Load = () => Promise<{ default: ResourceLanguage }>;

const simplifiedChinese: Load = () => import('./zhCn.json');

/**
 * The languages beside English that have texts of their own: a file for each, with the namespaces
 * of `en` inside. It is loaded when its language is first chosen.
 */
export const CATALOGUES: Record<string, Load> = {
  zh: simplifiedChinese,
  zhCn: simplifiedChinese,
  zhTw: () => import('./zhTw.json'),
  vn: () => import('./vn.json'),
  ar: () => import('./ar.json'),
  ph: () => import('./ph.json'),
  fr: () => import('./fr.json'),
  india: () => import('./india.json'),
  th: () => import('./th.json'),
  id: () => import('./id.json'),
  ug: () => import('./ug.json'),
  fa: () => import('./fa.json'),
  es: () => import('./es.json'),
  la: () => import('./la.json'),
  jp: () => import('./jp.json'),
  ru: () => import('./ru.json'),
  pt: () => import('./pt.json'),
};
