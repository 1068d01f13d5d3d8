import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';

import { installPackages } from '../../environment.mjs';
import { MissingTool } from '../tools.mjs';

const PLACES = [process.env.HERMES, '../shared/phone-engine/hermes'];
const LIBRARIES = ['libicu72', 'libreadline8'];

/** The program that runs JavaScript as phones do. */
export function findHermes() {
  const hermes = PLACES.find((path) => path && existsSync(path));
  if (!hermes) {
    throw new MissingTool('there is no Hermes; scripts/phones/README.md says how to build it');
  }
  const starts = () => spawnSync(hermes, ['-version']).status === 0;
  if (!starts()) installPackages(...LIBRARIES);
  if (!starts()) throw new MissingTool(`${hermes} needs ${LIBRARIES.join(' and ')}`);
  return hermes;
}
