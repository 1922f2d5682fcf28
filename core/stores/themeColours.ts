/** The colours that follow the theme. `major` is the surface, `minor` the text and icons upon it. */
const colours = {
  backgroundTop: { dark: '#373737', light: '#ffffff' },
  backgroundBottom: { dark: '#383536', light: '#e7e7e7' },
  major: { dark: '#242424', light: '#ffffff' },
  minor: { dark: '#ffffff', light: '#242424' },
  primary: { dark: '#7CC142', light: '#7CC142' },
  primaryDark: { dark: '#4DA900', light: '#4DA900' },
  circleLeft: { dark: 'rgba(218,218,218,0.4)', light: 'rgba(218,218,218,0.4)' },
  border: { dark: '#8B8B8B', light: '#D9D9D9' },
  lightPrimaryGreen: { dark: '#1dce5a78', light: '#1dce5a78' },
  errorRed: { dark: '#E44E4E', light: '#E44E4E' },
  overlay: { dark: 'rgba(0,0,0,0.9)', light: 'rgba(255,255,255,0.9)' },
  cardBackgroundTop: { dark: '#292526', light: '#f0f1ed' },
  cardBackgroundBottom: { dark: '#1a1718', light: '#dce0ce' },
  grassGreen: { dark: '#39b54a', light: '#39b54a' },
  sideMenuGradientStart: { dark: '#161f17', light: '#e0e4d2' },
  sideMenuGradientEnd: { dark: '#2c3c2e', light: '#f6f7f5' },
  cardBackground: { dark: '#231f20', light: '#f8f8f5' },
  orange: { dark: '#fbb040', light: '#fbb040' },
  darkOrange: { dark: '#FB471F', light: '#FB471F' },
  grey: { dark: '#d1d3d4', light: '#6d6e71' },
  darkYellow: { dark: '#f6d74f', light: '#f6d74f' },
  darkGreen: { dark: '#006838', light: '#006838' },
  lightYellow: { dark: '#fbf3d2', light: '#fbf3d2' },
  lightErrorRed: { dark: '#fedfe2', light: '#fedfe2' },
  lightGreen: { dark: '#f0f8eb', light: '#f0f8eb' },
  backgroundGray: { dark: '#373737', light: '#efefef' },
  darkGray: { dark: '#e6e6e6', light: '#424242' },
  lightBlue: { dark: '#e5f5ff', light: '#e5f5ff' },
  navyBlue: { dark: '#2E2252', light: '#2E2252' },
  sideMenuOverlay: { dark: 'rgba(0,0,0,0.7)', light: 'rgba(0,0,0,0.7)' },
  lightPurple: { dark: '#E8DEF8', light: '#E8DEF8' },
  darkPurple: { dark: '#65558F', light: '#65558F' },
  lemon: { dark: '#ccff33', light: '#ccff33' },
  landingGreen: { dark: '#BAF136', light: '#BAF136' },
  bottomGreen: { dark: '#CBFE50', light: '#CBFE50' },
  mediumGrey: { dark: '#D2D2D2', light: '#D2D2D2' },
  lightLandlingGreen: { dark: '#E2FFC9', light: '#E2FFC9' },
  greyOpacity: { dark: 'rgba(36,36,36,0.3)', light: 'rgba(36,36,36,0.3)' },
  neutralBody: { dark: '#404040', light: '#f2f2f2' },
  neutralLightest: { dark: '#404040', light: '#d9d9d9' },
  neutralLighter: { dark: '#8b8b8b', light: '#cbcbcb' },
  neutralLight: { dark: '#9e9e9e', light: '#bebebe' },
  neutral: { dark: '#bebebe', light: '#9e9e9e' },
  neutralDark: { dark: '#cbcbcb', light: '#8b8b8b' },
  neutralDarker: { dark: '#d9d9d9', light: '#404040' },
  neutralDarkest: { dark: '#f2f2f2', light: '#242424' },
} as const;

/**
 * The names come from the palette itself, so a colour added there becomes part of this type
 * without a second list to maintain. The values are widened to `string` because `as const` gives
 * each one its own literal type, and the dark and the light set could not share a type made of
 * those literals.
 */
export type ThemeColours = Record<keyof typeof colours, string>;

/**
 * Flattens the palette to one theme, keeping every name: for 'dark', `border: { dark: '#8B8B8B',
 * light: '#D9D9D9' }` becomes `border: '#8B8B8B'`. `Object.fromEntries` forgets which names it was
 * given, so the cast puts them back. It holds only while the mapping neither drops nor renames an
 * entry, and while each entry has both variants.
 */
const pick = (theme: 'dark' | 'light') =>
  Object.fromEntries(Object.entries(colours).map(([name, values]) => [name, values[theme]])) as ThemeColours;

/**
 * Built once, when the module loads. It is a plain object that doesn't follow a later change of
 * theme: whoever draws has to switch between the two sets.
 */
export const darkColours = pick('dark');
/**
 * Has the same names as `darkColours`, so either can stand in for the other.
 */
export const lightColours = pick('light');
