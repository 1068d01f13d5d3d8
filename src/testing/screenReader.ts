import { screen } from '@testing-library/react-native';
import { Platform, StyleSheet, type ViewStyle } from 'react-native';

interface Node {
  type: string;
  props: Record<string, unknown>;
  children: (Node | string)[] | null;
}

/** The roles that React Native can tell VoiceOver and TalkBack, in their words. They never hear of others. */
const ROLES: Readonly<Record<string, { ios?: string; android: string }>> = {
  adjustable: { ios: 'Adjustable', android: 'Slider' },
  button: { ios: 'Button', android: 'Button' },
  checkbox: { ios: 'Checkbox', android: 'Check box' },
  heading: { ios: 'Heading', android: 'Heading' },
  img: { ios: 'Image', android: 'Image' },
  link: { ios: 'Link', android: 'Link' },
  radio: { ios: 'Radio button', android: 'Radio button' },
  slider: { android: 'Slider' },
  switch: { ios: 'Switch button', android: 'Switch' },
  tab: { android: 'Tab' },
};

const join = (parts: unknown[]): string => parts.filter(Boolean).join(', ');

const isHidden = ({ props }: Node): boolean =>
  Boolean(props['aria-hidden']) ||
  (Platform.OS === 'ios'
    ? Boolean(props.accessibilityElementsHidden)
    : props.importantForAccessibility === 'no-hide-descendants');

/** Neither reader stops at what nobody sees, though a field can take its name from there. */
const isUnseen = ({ props }: Node): boolean =>
  StyleSheet.flatten(props.style as ViewStyle)?.opacity === 0;

const nameOf = ({ props }: Node) => props['aria-label'] ?? props.accessibilityLabel;

function textOf(node: Node | string): string {
  if (typeof node === 'string') return node;
  if (isHidden(node)) return '';
  const name = nameOf(node);
  if (name) return String(name);
  const texts = (node.children ?? []).map(textOf);
  return node.type === 'Text' ? texts.join('') : join(texts);
}

function findById(nodes: (Node | string)[], id: unknown): Node | undefined {
  for (const node of nodes) {
    if (typeof node === 'string') continue;
    if (id !== undefined && (node.props.nativeID ?? node.props.id) === id) return node;
    const found = findById(node.children ?? [], id);
    if (found) return found;
  }
}

/** VoiceOver begins with the name. TalkBack leaves the name of a field out once anything stands in it. */
function readField(field: Node, all: Node[]): string {
  const { value, placeholder, secureTextEntry, accessibilityLabelledBy } = field.props;
  const name = nameOf(field);
  const text = secureTextEntry ? value && 'hidden' : value || placeholder;
  if (Platform.OS === 'ios') return join([name, text, 'Text field']);
  const label = findById(all, accessibilityLabelledBy);
  const role = label ? `Edit box for ${textOf(label)}` : 'Edit box';
  return join([secureTextEntry || !text ? name : undefined, text, role]);
}

function readAll(node: Node | string, all: Node[]): string[] {
  if (typeof node === 'string' || isHidden(node) || isUnseen(node)) return [];
  const { type, props } = node;
  if (type === 'TextInput') return [readField(node, all)];
  if (!props.accessible && type !== 'Text')
    return (node.children ?? []).flatMap((child) => readAll(child, all));
  const value = props['aria-valuetext'] ?? (props.accessibilityValue as { text?: string })?.text;
  const role = ROLES[String(props.role ?? props.accessibilityRole)];
  const words = role?.[Platform.OS as 'ios' | 'android'];
  return [join([textOf(node), value, words])];
}

/**
 * What is on the screen as the reader of the phone says it that `Platform.OS` names: VoiceOver or
 * TalkBack. States are left out.
 */
export function readScreen(): string[] {
  const all = [screen.toJSON()].flat().filter((node) => node !== null) as Node[];
  return all.flatMap((node) => readAll(node, all)).filter(Boolean);
}
