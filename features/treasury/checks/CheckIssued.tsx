import { screenOfBusiness } from '@/ui/pages/screenOfBusiness';
import { ChecksList } from './ChecksList';

/** The cheques that the business wrote. */
export default screenOfBusiness('CHECKS', function CheckIssued() {
  return <ChecksList type="ISSUED" />;
});
