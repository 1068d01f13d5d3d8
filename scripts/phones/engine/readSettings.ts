import { readFileSync } from 'node:fs';

// @ts-expect-error It comes without types.
import { combineSchemasInFileList } from '@react-native/codegen/lib/cli/combine/combine-js-to-schema';
import type { PropTypeAnnotation, SchemaType } from '@react-native/codegen/lib/CodegenSchema';

import { dependencies } from '../../../package.json';

/** What native code takes, by the names of views and their settings. */
export type Settings = Record<string, Record<string, PropTypeAnnotation>>;

/** Where a library describes its views. */
function foldersOf(library: string): string[] {
  const folder = `node_modules/${library}`;
  const { codegenConfig = {} } = JSON.parse(readFileSync(`${folder}/package.json`, 'utf8'));
  const { libraries = [codegenConfig] } = codegenConfig;
  return libraries.flatMap(({ jsSrcsDir }: { jsSrcsDir?: string }) =>
    jsSrcsDir ? `${folder}/${jsSrcsDir}` : [],
  );
}

/** Reads what React Native generates the native side of views from. */
export function readSettings(): Settings {
  const schema: SchemaType = combineSchemasInFileList(Object.keys(dependencies).flatMap(foldersOf));
  const views = Object.values(schema.modules).flatMap((module) =>
    module.type === 'Component' ? Object.entries(module.components) : [],
  );
  return Object.fromEntries(
    views.map(([name, { paperComponentName = name, props }]) => [
      paperComponentName,
      Object.fromEntries(props.map((prop) => [prop.name, prop.typeAnnotation])),
    ]),
  );
}
