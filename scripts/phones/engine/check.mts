/**
 * Opens every screen in the JavaScript engine of both phones, or those of the named routes:
 * `tsx scripts/phones/engine/check.mts [route …]`.
 */
import { SCREENS, type Screen } from '../../../e2e/screens';
import { ROOT_ROUTES } from '../../../src/core/navigation/routes';
import { stopWith } from '../../environment.mjs';
import { run } from '../tools.mjs';

import { buildCode } from './buildCode';
import { findHermes } from './findHermes.mjs';
import { tour } from './tour';

const named = process.argv.slice(2);
const unknown = named.filter((name) => !ROOT_ROUTES.some((route) => route === name));
if (unknown.length) stopWith(`There is no route ${unknown.join(', ')}.`);

const TRADER = 'trader@demo.example';
const BROKER = 'partner@demo.example';

const listed = SCREENS.flatMap(([, screens]) => screens);
const unlisted = ROOT_ROUTES.filter((route) => listed.every(([, name]) => name !== route));

/** A broker is a member too. On those screens he finds other texts, so any will do. */
const asMember: Screen[] = [
  ...SCREENS.flatMap(([email, screens]) => (email === TRADER ? screens : [])).map(
    ([, ...opening]): Screen => ['', ...opening],
  ),
  ...unlisted.map((route): Screen => ['', route, {}]),
];

const tours = SCREENS.map(([email, screens]) => {
  const all = email === BROKER ? [...screens, ...asMember] : screens;
  return { email, screens: all.filter(([, name]) => !named.length || named.includes(name)) };
}).filter(({ screens }) => screens.length);

const hermes = run("the screens in phones' engine", findHermes);
if (hermes) {
  const failures = await Promise.all(
    buildCode().flatMap((code) => tours.map((one) => tour({ hermes, code, ...one }))),
  );
  process.exitCode = failures.some(Boolean) ? 1 : 0;
}
process.exit();
