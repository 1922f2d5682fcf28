/** Android finds what a finger presses when it touches the screen, so that nothing need wait for its lifting. */
export const useAfterPress = () => (action: () => void) => action();
