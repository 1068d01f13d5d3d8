import { spawnSync } from 'node:child_process';

import { installPackages } from '../environment.mjs';

/** Something that a check needs, and that cannot be had here. */
export class MissingTool extends Error {}

/** Runs a check. For want of a tool it is skipped, which `.ci/run` repeats at its end. */
export function run(name, check) {
  try {
    return check();
  } catch (error) {
    if (!(error instanceof MissingTool)) throw error;
    console.log(`Skipped ${name}: ${error.message}`);
  }
}

const hasJava = () => spawnSync('java', ['-version']).status === 0;

export function requireJava() {
  if (!hasJava()) installPackages('default-jre-headless');
  if (!hasJava()) throw new MissingTool('there is no Java');
}

/** Runs a Java program, which tells by itself what went wrong, and returns whether all went well. */
export const runJava = (...args) => spawnSync('java', args, { stdio: 'inherit' }).status === 0;
