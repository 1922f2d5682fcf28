/*
 * Offers the possible answers to a request for a rating and stores what a user chose, with a
 * comment. The same list serves both routes, so an answer that is offered is also one that `oneOf`
 * is given to accept.
 */
import type * as api from '@/api/rating';
import { now } from './server/clock';
import { oneOf, read, text } from './server/input';
import { collection, newId } from './server/records';
import { get, own, type Answers } from './server/router';

const { post } = own;

/** Best first: it leads to the store's page, the others to a comment. */
const answers = ['RATE_GOOD', 'RATE_FAIR', 'RATE_POOR'];

interface Rating {
  _id: string;
  userId: string;
  rate: string;
  comment: string;
  createDate: number;
}

const ratings = collection<Rating>('ratings');

export const ratingRoutes: Answers<typeof api> = {
  getRateUsItems: get('/rate-us/items', () => ({ items: answers })),
  createRateUs: post('/rate-us/create', ({ user, body }) => {
    // The id, the user and the time are set here; only the rate and the comment are read from the
    // body.
    ratings.put({
      _id: newId(),
      userId: user._id,
      createDate: now(),
      ...read(body, { rate: oneOf(...answers), comment: text }),
    });
  }),
};
