/** Gives the ground around the app its colours in a wide window; on Android nothing lies around it. */
export function setPageTheme(_isDark: boolean): void {}
