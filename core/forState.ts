/**
 * What a table says of a state, or of another key: nothing for one that the server has learnt since this version of the app,
 * nor for what every object has, such as "constructor".
 */
export const forState = <State extends string, Value>(
  table: Record<State, Value>,
  state: string | undefined,
): Value | undefined => (state !== undefined && Object.hasOwn(table, state) ? table[state as State] : undefined);
