/** Android decides at the first touch what a finger presses, so nothing has to wait until it lifts. */
export const useAfterPress = () => (action: () => void) => action();
