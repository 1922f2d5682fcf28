/**
 * What a form sends when it has to name every field, so that types also ask it for a new optional one. A field without a
 * value is undefined, and isn't sent.
 */
export type EveryField<Body> = { [Field in keyof Required<Body>]: Body[Field] };
