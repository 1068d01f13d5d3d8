import { runInNewContext } from 'node:vm';

import type { getCountry } from '../../src/core/api/publicApi';
import { countryList } from '../../src/core/countries/countryList';
import { forAnyone, type Family } from '../reply';

/** What the app's own language codes are called elsewhere. */
const LOCALES: Record<string, string> = {
  zhCn: 'zh-Hans',
  zhTw: 'zh-Hant',
  vn: 'vi',
  jp: 'ja',
  india: 'hi',
  ph: 'fil',
};

/** Tests take from the app what phones lack. The broker's server, which they run too, has it all. */
const { DisplayNames } = runInNewContext('Intl') as typeof Intl;

const countries = forAnyone<typeof getCountry>(({ headers }) => {
  const [language = 'en'] = headers['accept-language']?.split(',') ?? [];
  const locale = LOCALES[language] ?? language;
  const names = new DisplayNames([locale, 'en'], { type: 'region' });
  return countryList
    .map(({ short, en, tel }, index) => {
      const name = names.of(short) ?? en;
      return {
        id: index + 1,
        code: short,
        name,
        phone_code: tel,
        flag: '',
        mark: name,
        checked: short === 'CN' ? 1 : 0,
      };
    })
    .sort((one, other) => one.name.localeCompare(other.name, locale));
});

export const createCountryHandlers: Family = () => ({ '/api/pub/get_country': countries });
