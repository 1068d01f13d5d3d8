// Writes the colour tokens as the theme variables that Tailwind and Uniwind read.
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { classColors, Colors, type ColorMode } from '../src/components/theme/colors';

/** newBlack500 → --color-new-black-500 */
const variable = (token: string) =>
  `--color-${token.replace(/[A-Z]|\d+/g, (part) => `-${part.toLowerCase()}`)}`;

const variant = (mode: ColorMode) => {
  const lines = Object.entries({ ...Colors[mode], ...classColors[mode] }).map(
    ([token, value]) => `      ${variable(token)}: ${value};`,
  );
  return `    @variant ${mode} {\n${lines.join('\n')}\n    }\n`;
};

export const themeCss = `/* Generated from colors.ts by \`npm run build:theme\`. */
@layer theme {
  :root {
${variant('light')}
${variant('dark')}  }
}
`;

if (require.main === module) {
  writeFileSync(join(__dirname, '../src/components/theme/tokens.css'), themeCss);
}
