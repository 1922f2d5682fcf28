/*
 * Holds the event while it is being edited and hands it on when the user goes to the next step. A
 * link that has an event starts from that one, and any other from newEvent. The fields change only
 * the local copy, so linkData stays as it was.
 */
import { useState } from 'react';
import { hasChanged } from '@/core/hasChanged';
import { sendAttributionEvent } from '@/core/telemetry';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { EventFields } from './EventFields';
import type { SoldStepProps } from './ItemsStep';
import { LinkStepFrame } from './LinkStepFrame';
import { newEvent } from './eventRules';

/**
 * Expo writes EXPO_PUBLIC_ variables into the bundle at build time, so another token takes a new
 * build.
 */
const STEP_TOKEN = process.env.EXPO_PUBLIC_EVENT_LINK_STEP_TOKEN ?? '';

/** The first step of a link for an event: where and when. */
export function EventStep({ isEditing, linkData, onNext }: SoldStepProps) {
  const { t } = useTranslation();
  // Kept without a setter, so it stays the starting point for as long as the step is mounted.
  // hasChanged compares the present event with it to tell whether leaving would lose anything.
  const [opened] = useState(linkData?.eventDetail ?? newEvent);
  const [eventDetail, setEventDetail] = useState(opened);
  return (
    <LinkStepFrame
      isEditing={isEditing}
      hasInput={hasChanged(eventDetail, opened)}
      heading={t('EVENT_DETAILS')}
      description={t('CONFIGURE_EVENT_DETAILS')}
      step={1}
      steps={4}
      onNext={() => {
        sendAttributionEvent(STEP_TOKEN);
        onNext({ eventDetail });
      }}
    >
      <EventFields eventDetail={eventDetail} setEventDetail={setEventDetail} />
    </LinkStepFrame>
  );
}
