import { hashKey } from '@tanstack/react-query';
import { whenSessionEnds } from './session';

const underWay = new Map<string, Promise<unknown>>();
whenSessionEnds(() => underWay.clear());

/**
 * Makes a record, unless one that says the same is just being made: then its answer counts for both. While an answer is
 * slow, users go back, don't find the record in its list and write it again. Only for what nobody wants twice within a
 * minute; the content begins with the kind and names the business.
 */
export function joinEqual<Reply>(content: unknown[], make: () => Promise<Reply>): Promise<Reply> {
  const key = hashKey(content);
  const earlier = underWay.get(key) as Promise<Reply> | undefined;
  if (earlier) return earlier;
  const coming = make().finally(() => {
    if (underWay.get(key) === coming) underWay.delete(key);
  });
  underWay.set(key, coming);
  return coming;
}
