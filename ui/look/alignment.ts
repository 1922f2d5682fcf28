import { Platform, type TextStyle } from 'react-native';

// Android mirrors "left" and "right" with the layout, a browser does not: there the logical words do it.
const isWeb = Platform.OS === 'web';

/** `textAlign` towards the side where a line begins. */
export const alignStart = (isWeb ? 'start' : 'left') as TextStyle['textAlign'];
/** `textAlign` towards the side where a line ends. */
export const alignEnd = (isWeb ? 'end' : 'right') as TextStyle['textAlign'];
