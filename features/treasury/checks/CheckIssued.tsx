import { ChecksList } from './ChecksList';

/** The cheques that the business wrote. */
export default function CheckIssued() {
  return <ChecksList type="ISSUED" />;
}
