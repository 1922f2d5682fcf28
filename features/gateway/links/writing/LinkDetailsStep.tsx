/*
 * Joins the details fields to the frame of a step. The form state starts from the link or the
 * proposed price, the fields edit it, and "next" hands it on whole. The button stays off during an
 * upload and as long as areDetailsRight refuses the details, so the next step gets only details
 * that passed.
 */
import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import type { PaymentLink } from '@/api/gateway';
import { hasChanged } from '@/core/hasChanged';
import { useFormState } from '@/core/useFormState';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { LinkDetailsData } from '@/features/gateway/links/linkRoutes';
import { areDetailsRight, LinkDetailsFields } from './LinkDetailsFields';
import { detailsOf } from './linkRules';
import { LinkStepFrame, type LinkStepFrameProps } from './LinkStepFrame';
import { useTerminalLimits } from '@/features/gateway/terminals/useTerminalLimits';

/**
 * Takes over the frame's props except onNext, which here carries the details. The step numbers,
 * the footer and onBack pass straight through to the frame.
 */
interface LinkDetailsStepProps extends Omit<LinkStepFrameProps, 'onNext'> {
  linkData?: PaymentLink;
  /** What the chosen items cost together. */
  proposedPrice?: number;
  onNext: (details: LinkDetailsData) => void;
}

/** The step in which a link gets its title and its price. */
export const LinkDetailsStep = observer(function LinkDetailsStep({
  linkData,
  proposedPrice,
  onNext,
  ...frame
}: LinkDetailsStepProps) {
  const { t } = useTranslation();
  // Worked out once, when the step mounts. A proposed price that changes later doesn't reach the
  // fields, so it can't overwrite what was typed.
  const [opened] = useState(() => detailsOf(linkData, proposedPrice));
  const { formState: details, updateFormState } = useFormState(opened);
  const [isUploading, setIsUploading] = useState(false);
  // May still be undefined on the first renders. The details are then judged without limits, and
  // again once they arrive.
  const limits = useTerminalLimits();
  // The frame's props are spread first, so the ones written here win. Changes count as input only
  // where this is the first step. As step 2 of 4, hasInput stays false even after typing.
  return (
    <LinkStepFrame
      {...frame}
      hasInput={frame.step === 1 && hasChanged(details, opened)}
      heading={t('PAYMENT_DETAILS')}
      description={t('ENTER_PAYMENT_LINK_DETAILS')}
      isNextOff={isUploading || !areDetailsRight(details, opened, limits)}
      onNext={() => onNext(details)}
    >
      <LinkDetailsFields
        details={details}
        opened={opened}
        onChange={updateFormState}
        limits={limits}
        headerImageUrl={linkData?.headerImageUrl}
        isUploading={isUploading}
        setIsUploading={setIsUploading}
      />
    </LinkStepFrame>
  );
});
