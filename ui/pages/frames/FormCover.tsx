import { useEffect } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

/** Lies over a form while it is being saved, as what is put in meanwhile would get lost. */
export function FormCover() {
  // The field in which the user was typing would go on taking letters.
  useEffect(() => Keyboard.dismiss(), []);
  return <View aria-hidden style={StyleSheet.absoluteFill} />;
}
