/** A success, or "not modified", which has no body. */
export function isFetchOk(response: Response): boolean {
  return response.ok || response.status === 304;
}

/** The reply's JSON body, whatever its status; null for 304. Raises when the body is not JSON. */
export async function parseFetchJson<T>(response: Response): Promise<T | null> {
  return response.status === 304 ? null : ((await response.json()) as T);
}
