import type { ReactTestRendererJSON } from 'react-test-renderer';
import { StyleSheet } from 'react-native';

/** Every style that reaches Android, with what React Native makes of its values. */
const { default: attributes } = require('react-native/Libraries/Components/View/ReactNativeStyleAttributes') as {
  default: Record<string, true | { process?: (value: unknown) => unknown } | undefined>;
};

type Tree = ReactTestRendererJSON | ReactTestRendererJSON[] | null;

/** Words that Android's layout knows; a browser knows more. */
const words: Record<string, RegExp> = {
  alignContent: /^(flex-(start|end)|center|stretch|space-(between|around|evenly))$/,
  alignItems: /^(flex-(start|end)|center|stretch|baseline)$/,
  alignSelf: /^(auto|flex-(start|end)|center|stretch|baseline)$/,
  direction: /^(inherit|ltr|rtl)$/,
  display: /^(none|flex|contents)$/,
  flexDirection: /^(row|column)(-reverse)?$/,
  flexWrap: /^((no)?wrap|wrap-reverse)$/,
  justifyContent: /^(flex-(start|end)|center|space-(between|around|evenly))$/,
  overflow: /^(visible|hidden|scroll)$/,
  position: /^(absolute|relative|static)$/,
  textAlign: /^(auto|left|right|center|justify)$/,
  textDecorationLine: /^(none|underline|line-through|underline line-through)$/,
  writingDirection: /^(auto|ltr|rtl)$/,
};
const lengths = /^(min|max)?(width|height)$|^(margin|padding|inset)|^(top|bottom|start|end|left|right)$|gap$|radius$/i;
/** Styles for browsers alone, which do no harm. */
const ignored = ['textWrap'];
const roles =
  /^(none|button|link|search|image|imagebutton|text|adjustable|summary|header|alert|checkbox|combobox|menu|menubar|menuitem|progressbar|radio|radiogroup|scrollbar|spinbutton|switch|tab|tablist|timer|list|toolbar)$/;

function isGood(name: string, value: unknown): boolean {
  if (value === undefined || value === null || ignored.includes(name)) return true;
  const attribute = attributes[name];
  if (!attribute) return false;
  if (typeof value === 'number' && Number.isNaN(value)) return false;
  if (words[name]) return typeof value === 'string' && words[name].test(value);
  if (lengths.test(name)) return typeof value === 'number' || /^(auto|-?[\d.]+%)$/.test(value as string);
  if (attribute !== true && attribute.process) return (attribute.process(value) ?? undefined) !== undefined;
  return true;
}

/** What Android would refuse, ignore or stumble over in a drawn tree, though a browser takes it. */
export function findFaults(tree: Tree, parents = ''): string[] {
  if (!tree) return [];
  if (Array.isArray(tree)) return tree.flatMap((part) => findFaults(part, parents));
  const { type, props, children } = tree;
  const place = `${parents}/${type}`;
  const faults = Object.entries(StyleSheet.flatten([props.style, props.contentContainerStyle] as object[]))
    .filter(([name, value]) => !isGood(name, value))
    .map(([name, value]) => `${place}: ${name}: ${JSON.stringify(value)}`);
  const role = props.accessibilityRole as string | undefined;
  if (role && !roles.test(role)) faults.push(`${place}: the role ${role}`);
  for (const child of children ?? []) {
    if (typeof child !== 'string') faults.push(...findFaults(child, place));
    else if (!/Text|TSpan/.test(type)) faults.push(`${place}: "${child}" outside a text`);
  }
  return faults;
}
