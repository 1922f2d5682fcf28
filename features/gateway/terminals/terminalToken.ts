/** Under this the attribution service counts the screens of a terminal, and the ways in which its address is shared. */
export const TERMINAL_TOKEN = process.env.EXPO_PUBLIC_GATEWAY_TERMINAL_TOKEN ?? '';
