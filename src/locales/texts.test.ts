import { readFileSync, readdirSync } from 'node:fs';
import { join } from 'node:path';

import ts from 'typescript';

import { enMessages } from './en';

/** Texts that a component fills by itself, tick by tick. */
const TEMPLATES = /resendTemplate$/;

interface Reading {
  place: string;
  key: string;
  /** The names that are filled; nothing when they cannot be told from the source. */
  filled: string[] | undefined;
}

const firstText = (node: ts.Expression | undefined): string | undefined => {
  if (node && ts.isArrayLiteralExpression(node)) return firstText(node.elements[0]);
  return node && ts.isStringLiteralLike(node) ? node.text : undefined;
};

const filledNames = (options: ts.Expression | undefined): string[] | undefined => {
  if (!options) return [];
  if (!ts.isObjectLiteralExpression(options)) return undefined;
  if (options.properties.some(ts.isSpreadAssignment)) return undefined;
  return options.properties.flatMap((property) => {
    const name = property.name?.getText() ?? '';
    // Values that must not count as numbers of things stand one level deeper.
    return name === 'replace' && ts.isPropertyAssignment(property)
      ? (filledNames(property.initializer) ?? [])
      : [name];
  });
};

/** Every call of a translate function with a key that stands in the source. */
function readings(file: string): Reading[] {
  const source = ts.createSourceFile(
    file,
    readFileSync(file, 'utf8'),
    ts.ScriptTarget.Latest,
    true,
  );
  const found: Reading[] = [];
  // Functions above the first component are handed its translate function, as those of rules are.
  let namespace = /(?:useTranslation\(|TFunction<)\[?'(\w+)'/.exec(source.text)?.[1] ?? 'common';
  let path = '';
  const visit = (node: ts.Node): void => {
    if (ts.isCallExpression(node)) {
      const [first, options] = node.arguments;
      const callee = node.expression.getText();
      if (callee === 'useTranslation') {
        namespace = firstText(first) ?? 'common';
        const prefix = /keyPrefix: '([\w.]+)'/.exec(options?.getText() ?? '')?.[1];
        path = prefix ? `${prefix}.` : '';
      }
      const text = /^(\w+\.)?t$/.test(callee) ? firstText(first) : undefined;
      if (text !== undefined) {
        const { line } = source.getLineAndCharacterOfPosition(node.pos);
        found.push({
          place: `${file}:${line + 1}`,
          key: text.includes(':')
            ? text
            : `${callee === 'i18n.t' ? 'common:' : `${namespace}:${path}`}${text}`,
          filled: filledNames(options),
        });
      }
    }
    ts.forEachChild(node, visit);
  };
  visit(source);
  return found;
}

function textOf(key: string): unknown {
  const [namespace = '', path = ''] = key.split(':');
  return path
    .split('.')
    .reduce<unknown>(
      (node, name) => (node as Record<string, unknown> | undefined)?.[name],
      (enMessages as Record<string, unknown>)[namespace],
    );
}

const sources = readdirSync('src', { recursive: true, encoding: 'utf8' })
  .filter((file) => /\.tsx?$/.test(file) && !/\.(test|d)\.tsx?$/.test(file))
  .map((file) => join('src', file));

test('every text that the app reads is there, with all its placeholders filled', () => {
  const all = sources.flatMap(readings);
  expect(all.length).toBeGreaterThan(50);
  const faults = all.flatMap(({ place, key, filled }) => {
    const text = textOf(key);
    if (Array.isArray(text)) return [];
    if (typeof text !== 'string') return [`${place} reads ${key}, which has no text`];
    if (!filled || TEMPLATES.test(key)) return [];
    const names = [...text.matchAll(/{{(\w+)}}/g)].map(([, name]) => name ?? '');
    const open = names.filter((name) => !filled.includes(name));
    return open.length ? [`${place} leaves {{${open.join('}}, {{')}}} of ${key} open`] : [];
  });
  expect(faults).toEqual([]);
});
