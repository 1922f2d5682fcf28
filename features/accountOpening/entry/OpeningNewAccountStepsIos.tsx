import { OpeningEntry } from './OpeningNewAccountSteps';

/** The entry in its plain form, which shows no progress of its own. */
export default function OpeningNewAccountStepsIos() {
  return <OpeningEntry isPlain />;
}
