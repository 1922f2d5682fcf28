import { ChecksList } from './ChecksList';

/** The cheques that the business was given. */
export default function CheckReceived() {
  return <ChecksList type="RECEIVED" />;
}
