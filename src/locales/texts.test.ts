import { readFileSync, readdirSync } from 'node:fs';
import { join } from 'node:path';

import ts from 'typescript';

import { CROSS_COPY } from '@/features/copy/twins/cross';
import type { TwinProduct } from '@/features/copy/twins/product';
import { STANDARD_COPY } from '@/features/copy/twins/standard';
import type { TwinTexts } from '@/features/copy/twins/texts';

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

/** Where the texts of a translate function stand: `namespace:` or `namespace:path.` */
type Group = string;

const groupOf = ([namespace = 'common', path]: (string | undefined)[]): Group =>
  `${namespace}:${path ? `${path}.` : ''}`;

const twinGroup = (product: TwinProduct, group: string | undefined): Group =>
  groupOf([...product.texts[group as keyof TwinTexts]]);

/** The group that a translate function's type names, as `TFunction<'order', 'list'>` does. */
function groupOfType(product: TwinProduct, type: ts.TypeNode | undefined): Group | undefined {
  const twin = /^TwinText\['(\w+)'\]$/.exec(type?.getText() ?? '')?.[1];
  if (twin) return twinGroup(product, twin);
  if (!type || !ts.isTypeReferenceNode(type) || type.typeName.getText() !== 'TFunction') return;
  return groupOf((type.typeArguments ?? []).map((name) => /'([\w.]+)'/.exec(name.getText())?.[1]));
}

/** The group that a call gives the translate function of, also through a function of its own. */
function groupOfCall(
  product: TwinProduct,
  call: ts.Node | undefined,
  known: ReadonlyMap<string, Group>,
): Group | undefined {
  if (call && ts.isArrowFunction(call)) return groupOfCall(product, call.body, known);
  if (!call || !ts.isCallExpression(call)) return;
  const [first, second, third] = call.arguments;
  const hook = call.expression.getText();
  if (hook === 'useTwinText') return twinGroup(product, firstText(second));
  if (hook === 'i18n.getFixedT') return groupOf([firstText(second), firstText(third)]);
  if (hook === 'useTranslation') {
    return groupOf([firstText(first), /keyPrefix: '([\w.]+)'/.exec(second?.getText() ?? '')?.[1]]);
  }
  return first ? undefined : known.get(hook);
}

/**
 * Every call of a translate function with a key that stands in the source. The two products that copy
 * between accounts share screens, each with texts of its own.
 */
function readings(file: string, product: TwinProduct): Reading[] {
  const source = ts.createSourceFile(
    file,
    readFileSync(file, 'utf8'),
    ts.ScriptTarget.Latest,
    true,
  );
  const found: Reading[] = [];
  // Functions above the first component are handed its translate function, as those of rules are.
  const first = /(?:useTranslation\(|TFunction<)\[?'(\w+)'/.exec(source.text)?.[1];
  const groups = new Map<string, Group>([
    ['t', groupOf([first])],
    ['i18n.t', 'common:'],
  ]);
  const name = (node: ts.BindingName, group: Group | undefined) => {
    if (!group) return;
    if (ts.isIdentifier(node)) groups.set(node.text, group);
    if (ts.isObjectBindingPattern(node)) {
      const t = node.elements.find((one) => (one.propertyName ?? one.name).getText() === 't');
      if (t) groups.set(t.name.getText(), group);
    }
  };
  const visit = (node: ts.Node): void => {
    if (ts.isVariableDeclaration(node))
      name(node.name, groupOfCall(product, node.initializer, groups));
    if (ts.isParameter(node)) name(node.name, groupOfType(product, node.type));
    if (ts.isCallExpression(node)) {
      const [key, options] = node.arguments;
      const group = groups.get(node.expression.getText());
      const text = group && firstText(key);
      if (text !== undefined) {
        const { line } = source.getLineAndCharacterOfPosition(node.pos);
        found.push({
          place: `${file}:${line + 1}`,
          key: text.includes(':') ? text : `${group}${text}`,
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

test.each([
  ['standard', STANDARD_COPY],
  ['cross-platform', CROSS_COPY],
])('every text that the app reads is there and filled, with those of %s copying', (_, product) => {
  const all = sources.flatMap((file) => readings(file, product));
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
