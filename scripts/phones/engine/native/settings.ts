import type {
  ComponentArrayTypeAnnotation,
  PropTypeAnnotation,
} from '@react-native/codegen/lib/CodegenSchema';

import type { Settings } from '../readSettings';

import { tell } from './host';

/** What native code takes. `buildCode.ts` puts it in. */
declare const VIEW_SETTINGS: Settings;

type Taken = PropTypeAnnotation | ComponentArrayTypeAnnotation['elementType'];

function fits(value: unknown, taken: Taken): boolean {
  if (value === undefined || value === null || typeof value === 'function') return true;
  switch (taken.type) {
    case 'BooleanTypeAnnotation':
      return typeof value === 'boolean';
    case 'StringTypeAnnotation':
      return typeof value === 'string';
    case 'DoubleTypeAnnotation':
    case 'FloatTypeAnnotation':
    case 'Int32TypeAnnotation':
      return typeof value === 'number';
    case 'StringEnumTypeAnnotation':
    case 'Int32EnumTypeAnnotation':
      return taken.options.some((option) => option === value);
    case 'ArrayTypeAnnotation':
      return Array.isArray(value) && value.every((item) => fits(item, taken.elementType));
    case 'ObjectTypeAnnotation':
      return (
        typeof value === 'object' &&
        taken.properties.every(({ name, typeAnnotation }) =>
          fits(Reflect.get(value, name), typeAnnotation),
        )
      );
    // React Native itself brings colours and pictures into their form.
    case 'ReservedPropTypeAnnotation':
    case 'MixedTypeAnnotation':
      return true;
  }
}

/** Tells of values that end the app: Android casts each, and both phones stop at a word that they don't know. */
export function checkSettings(view: string, props: Record<string, unknown>): void {
  for (const [name, taken] of Object.entries(VIEW_SETTINGS[view] ?? {})) {
    if (fits(props[name], taken)) continue;
    tell({ kind: 'error', text: `${view} can't take ${name}=${JSON.stringify(props[name])}` });
  }
}
