import { memo, type ReactNode } from 'react';
import { ClipPath, Defs, G, LinearGradient, Path, Stop, Text } from 'react-native-svg';

import type { Shape } from './phonePainter';

type Attributes = Shape['attrs'];

const isSame = (one: Attributes, other: Attributes): boolean => {
  const names = Object.keys(one);
  return (
    names.length === Object.keys(other).length && names.every((name) => one[name] === other[name])
  );
};

/** The next drawing with every unchanged part taken over from the last, so that React passes it by. */
export function keepUnchanged(last: Shape | undefined, next: Shape): Shape {
  if (last?.key !== next.key || last.tag !== next.tag) return next;
  const children = next.children?.map((child, i) => keepUnchanged(last.children?.[i], child));
  const hasSameChildren =
    children?.length === last.children?.length &&
    (children ?? []).every((child, i) => child === last.children?.[i]);
  return hasSameChildren && last.text === next.text && isSame(last.attrs, next.attrs)
    ? last
    : { ...next, children };
}

/** Attributes of a page's SVG as properties: `stroke-width` becomes `strokeWidth`. */
const toProps = (attributes: Attributes) =>
  Object.fromEntries(
    Object.entries(attributes).map(([name, value]) => [
      name.replace(/-(\w)/g, (_, letter: string) => letter.toUpperCase()),
      value,
    ]),
  );

function textProps({ style, y, ...attributes }: Attributes) {
  const font = String(style);
  const fontSize = parseFloat(/([\d.]+)px/.exec(font)?.[1] ?? '12');
  return {
    ...toProps(attributes),
    fontSize,
    fontWeight: /bold|\b[6-9]00\b/.test(font) ? 'bold' : 'normal',
    // The engine gives the middle of the line; phones take the foot of the letters.
    y: Number(y ?? 0) + fontSize * 0.35,
  } as const;
}

const childrenOf = ({ children }: Shape): ReactNode =>
  children?.map((child) => <ShapeView key={child.key} shape={child} />);

/** Draws one shape and what it holds. */
export const ShapeView = memo(function ShapeView({ shape }: { shape: Shape }): ReactNode {
  const { tag, attrs, text, children } = shape;
  switch (tag) {
    case 'path':
      return attrs.d ? <Path {...toProps(attrs)} /> : null;
    case 'text':
      return <Text {...textProps(attrs)}>{text}</Text>;
    case 'g':
      return <G {...toProps(attrs)}>{childrenOf(shape)}</G>;
    case 'defs':
      return <Defs>{childrenOf(shape)}</Defs>;
    case 'clipPath':
      return <ClipPath {...toProps(attrs)}>{childrenOf(shape)}</ClipPath>;
    case 'linearGradient':
      return (
        <LinearGradient {...toProps(attrs)}>
          {children?.map((stop) => (
            <Stop key={stop.key} {...toProps(stop.attrs)} />
          ))}
        </LinearGradient>
      );
    default:
      return null;
  }
});
