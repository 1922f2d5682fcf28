import { screenOfBusiness } from '@/ui/pages/screenOfBusiness';
import { ChecksList } from './ChecksList';

/** The cheques that the business was given. */
export default screenOfBusiness('CHECKS', function CheckReceived() {
  return <ChecksList type="RECEIVED" />;
});
