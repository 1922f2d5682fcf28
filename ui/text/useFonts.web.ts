/** The page itself names the fonts, and the browser holds each text back until its own has come. */
export const useFonts = () => true;
