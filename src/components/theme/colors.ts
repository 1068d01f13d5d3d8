// The one source of every colour token. `npm run build:theme` writes the same values to tokens.css,
// where Tailwind finds them as `bg-background-0`, `text-text-900` and so on.

export type ColorMode = 'light' | 'dark';

const steps = [0, 50, 100, 200, 300, 400, 500, 600, 700, 800, 900, 950] as const;

/** One value per step. A dark row runs against its light row, so that a token keeps its role in both modes. */
const families = {
  primary: {
    light:
      '#F5F7FF #EFF3FF #DBE4FE #BECEFF #8EAAFF #517DFF #0F4BFE #154FFC #1449E6 #1941B8 #1C398E #1A2B5C',
    dark: '#060F29 #0C1941 #112358 #172D70 #2342A0 #2E56CF #3A6BFF #6F92FC #7C97E6 #A3BAFF #C4D3FF #D8E2FF',
  },
  secondary: {
    light:
      '#FDFDFD #FBFBFB #F6F6F6 #F2F2F2 #EDEDED #E6E6E7 #D9D9DB #C6C7C7 #BDBDBD #B1B1B1 #A5A4A4 #9D9D9D',
    dark: '#141414 #171717 #1F1F1F #272727 #2C2C2C #383939 #3F4040 #565656 #6E6E6E #878787 #969696 #A4A4A4',
  },
  tertiary: {
    light:
      '#FFFAF5 #FFF2E5 #FFE9D5 #FED1AA #FDB474 #FB9D4B #E78128 #D7751F #B45A1A #824417 #6C3813 #542D12',
    dark: '#542D12 #6C3813 #824417 #B45A1A #D76C1F #E77828 #FB954B #FDAD74 #FECDAA #FFE7D5 #FFF4ED #FFF9F5',
  },
  typography: {
    light:
      '#FEFEFF #F5F5F5 #E5E5E5 #DBDBDC #D4D4D4 #A3A3A3 #8C8C8C #737373 #595959 #404040 #272727 #171717',
    dark: '#171717 #262627 #404040 #525252 #737373 #8C8C8C #A3A3A3 #D4D4D4 #DBDBDC #E5E5E5 #F5F5F5 #F9F9FA',
  },
  outline: {
    light:
      '#FDFEFE #F3F3F3 #E6E6E6 #DDDCDB #D3D3D3 #A5A3A3 #8C8D8D #737474 #535252 #414141 #272624 #1A1717',
    dark: '#1A1717 #272624 #414141 #535252 #737474 #8C8D8D #A5A3A3 #D3D3D3 #DDDCDB #E6E6E6 #F3F3F3 #FDFEFE',
  },
  text: {
    light:
      '#FEFEFF #F5F5F5 #E5E5E5 #DBDBDC #D4D4D4 #A3A3A3 #8C8C8C #737373 #595959 #404040 #272727 #171717',
    dark: '#171717 #262627 #404040 #525252 #737373 #8C8C8C #A3A3A3 #D4D4D4 #DBDBDC #E5E5E5 #F5F5F5 #F9F9FA',
  },
  background: {
    light:
      '#FFFFFF #F7F8FA #F2F1F1 #E5E4E4 #D5D4D4 #A2A3A3 #8E8E8E #747474 #535252 #414040 #272625 #121212',
    dark: '#18191D #202229 #282B33 #36383D #747474 #8E8E8E #A2A3A3 #D5D4D4 #E5E4E4 #F2F1F1 #F6F6F6 #EDEDED',
  },
  border: {
    light:
      '#FFFFFF #F3F3F3 #E6E6E6 #DDDCDB #D3D3D3 #A5A3A3 #8C8D8D #737474 #535252 #414141 #272624 #1A1717',
    dark: '#1A1717 #272624 #414141 #535252 #737474 #8C8D8D #A5A3A3 #D3D3D3 #DDDCDB #E6E6E6 #F3F3F3 #FDFEFE',
  },
  success: {
    light:
      '#E4FFF4 #CAFFE8 #A2F1C0 #84D3A2 #66B584 #0EC96F #0DC268 #2A7952 #206F49 #166534 #14532D #1B3224',
    dark: '#1B3224 #14532D #166534 #206F3E #2A7948 #348352 #0CB862 #66B584 #84D3A2 #A2F1C0 #CAFFE8 #E4FFF4',
  },
  error: {
    light:
      '#FEE9E9 #FEE2E2 #FECACA #FCA5B4 #F87187 #EF4461 #ED0A34 #DC2644 #B91C36 #991B30 #7F1D2D #53131E',
    dark: '#531313 #7F1D1D #991B1B #B91C1C #DC2626 #E63535 #ED0A34 #F96160 #E55B5A #FECACA #FEE2E2 #FEE9E9',
  },
  warning: {
    light:
      '#FFF9F5 #FFF4EC #FFE7D5 #FECDAA #FDAD74 #FB954B #E77828 #D76C1F #B45A1A #824417 #6C3813 #542D12',
    dark: '#542D12 #6C3813 #824417 #B45A1A #D76C1F #E77828 #FB954B #FDAD74 #FECDAA #FFE7D5 #FFF4ED #FFF9F5',
  },
  info: {
    light:
      '#ECF8FE #C7EBFC #A2DDFA #7CCFF8 #57C2F6 #32B4F4 #0F99FE #0B8DCD #0973A8 #075A83 #05405D #032638',
    dark: '#032638 #05405D #075A83 #0973A8 #0B8DCD #0DA6F2 #0F99FE #57C2F6 #7CCFF8 #A2DDFA #C7EBFC #ECF8FE',
  },
};

/** Tokens outside the families, as [light, dark]. */
const singles = {
  backgroundError: ['#FEF1F1', '#422B2B'],
  backgroundWarning: ['#FFF3EA', '#412F23'],
  backgroundSuccess: ['#EDFCF2', '#1C2B21'],
  backgroundMuted: ['#F7F8F7', '#333333'],
  backgroundInfo: ['#EBF8FE', '#1A282E'],
  backgroundCard: ['#0D121C', '#0D121C'],
  info50010: ['rgba(15, 75, 254, 0.10)', 'rgba(15, 153, 254, 0.10)'],
  indicatorPrimary: ['#373737', '#F7F7F7'],
  indicatorInfo: ['#0809D9', '#0809D9'],
  indicatorError: ['#B91C1C', '#E84645'],
  backgroundLight: ['#FFFFFF', '#FBFBFB'],
  backgroundDark: ['#181719', '#181719'],
  textLabelWhite: ['#FFFFFF', '#FFFFFF'],
  textLabelGray: ['#D4D4D4', '#D4D4D4'],
  textLabelBlack: ['#181718', '#181718'],
};

/** Colours that only style classes name: `text-new-black-500`, `text-red-500`. */
const classFamilies = {
  newBlack: {
    light:
      '#F7F7F8 #EDEEF0 #DCDDE1 #C3C5CB #A6A9B1 #8B8E97 #666972 #4F525A #3B3E45 #282B33 #202229 #18191D',
    dark: '#18191D #202229 #282B33 #3B3E45 #4F525A #666972 #8B8E97 #A6A9B1 #C3C5CB #DCDDE1 #EDEEF0 #F7F7F8',
  },
};
const classSingles = {
  // The red of errors, as dark or light as small figures need.
  red500: ['#DC2644', '#F96160'],
};

type Table<Token extends string> = Readonly<Record<Token, string>>;

function tables<Token extends string>(
  families: Record<string, Record<ColorMode, string>>,
  singles: Record<string, string[]>,
) {
  const table = (mode: ColorMode) =>
    Object.fromEntries([
      ...Object.entries(families).flatMap(([family, rows]) => {
        const values = rows[mode].split(' ');
        return steps.map((step, i) => [`${family}${step}`, values[i]]);
      }),
      ...Object.entries(singles).map(([token, [light, dark]]) => [
        token,
        mode === 'light' ? light : dark,
      ]),
    ]) as Table<Token>;
  return { light: table('light'), dark: table('dark') };
}

export type ColorToken = `${keyof typeof families}${(typeof steps)[number]}` | keyof typeof singles;

export const Colors = tables<ColorToken>(families, singles);
export const classColors = tables(classFamilies, classSingles);
