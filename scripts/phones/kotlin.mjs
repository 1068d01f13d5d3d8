import { execFileSync, spawnSync } from 'node:child_process';
import { existsSync, mkdirSync } from 'node:fs';
import { delimiter, join } from 'node:path';

import { MissingTool, requireJava, runJava } from './tools.mjs';

function requireCompiler(folder) {
  const compiler = join(folder, 'package/lib');
  if (existsSync(compiler)) return compiler;
  requireJava();
  mkdirSync(folder);
  const options = { cwd: folder, encoding: 'utf8' };
  const { status, stdout } = spawnSync('npm', ['pack', '--silent', 'kotlin-compiler@2'], options);
  if (status !== 0) throw new MissingTool('npm cannot bring the Kotlin compiler');
  execFileSync('tar', ['xzf', stdout.trim()], options);
  return compiler;
}

/**
 * Builds the sources and runs the main class with the arguments. Returns whether both went well. The
 * compiler stays in the folder for the next check.
 */
export function runKotlin(folder, { sources, libraries = [], main, args }) {
  const compiler = requireCompiler(join(folder, 'kotlin'));
  const library = [...libraries, join(compiler, 'kotlin-stdlib.jar')].join(delimiter);
  const classes = join(folder, main);
  const isBuilt = runJava(
    ...['-cp', join(compiler, '*'), 'org.jetbrains.kotlin.cli.jvm.K2JVMCompiler'],
    ...['-no-stdlib', '-no-reflect', '-cp', library, '-d', classes],
    ...sources,
  );
  return isBuilt && runJava('-cp', [classes, library].join(delimiter), main, ...args);
}
