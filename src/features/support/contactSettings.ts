/** A telephone number of the broker. */
interface Hotline {
  /** The code of the country whose flag it shows. */
  country: string;
  text: string;
  dialled: string;
}

export const readHotlines = (setting = ''): Hotline[] =>
  setting
    .split(',')
    .filter(Boolean)
    .map((entry) => {
      const [country = '', text = '', dialled = text] = entry.split('|');
      return { country, text, dialled };
    });

export const SUPPORT_EMAIL = process.env.EXPO_PUBLIC_SUPPORT_EMAIL ?? '';

export const SUPPORT_HOTLINES = {
  globalTollFree: readHotlines(process.env.EXPO_PUBLIC_GLOBAL_HOTLINES),
  localTollFree: readHotlines(process.env.EXPO_PUBLIC_LOCAL_HOTLINES),
};

/** A hotline as it is shown; masked, only its shape is left. */
export const getCustomerServicePhoneText = (text: string, masked = false): string =>
  masked ? text.replace(/\d/g, '8') : text;
