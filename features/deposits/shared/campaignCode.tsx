import { useRef, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { validateCampaignCode } from '@/api/referral';
import { flagStore } from '@/core/flags';
import { preferencesStore } from '@/core/stores/preferences';
import { sendAttributionEvent } from '@/core/telemetry';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';

/**
 * A campaign's code that may go with an order. Whoever sends the order takes `codeToSend`, and asks first whether to go on
 * without the code when `isUnchecked`. For observers.
 */
export function useCampaignCode(onValid?: () => void) {
  const [text, setText] = useState('');
  const [status, setStatus] = useState<'valid' | 'invalid'>();
  const [isChecking, setIsChecking] = useState(false);
  /** The current text, to recognise answers about an older one. */
  const latest = useRef('');
  const isShown = flagStore.isEnabled('show-banking-campaign-code');
  const isEmpty = text.trim() === '';

  const change = (typed: string) => {
    latest.current = typed;
    setText(typed);
    setStatus(undefined);
    setIsChecking(false);
  };
  const check = async () => {
    if (isEmpty || isChecking) return;
    setIsChecking(true);
    setStatus(undefined);
    const reply = await validateCampaignCode(text.trim());
    if (latest.current !== text) return;
    const isValid = Boolean(reply?.success && reply.itemInfo?._id);
    if (isValid) {
      onValid?.();
      sendAttributionEvent('r8cm3j');
    }
    setStatus(isValid ? 'valid' : 'invalid');
    setIsChecking(false);
  };
  return {
    /** Whether such codes are taken at the moment. */
    isShown,
    text,
    change,
    status,
    isChecking,
    check,
    /** Something was typed that isn't known to be valid. */
    isUnchecked: isShown && !isEmpty && status !== 'valid',
    /** As it was typed; nothing unless it is valid. */
    codeToSend: isShown && status === 'valid' ? text : undefined,
  };
}

/** The field for `useCampaignCode`, with the button that has the code checked. */
export const CampaignCodeField = observer(function CampaignCodeField({
  code,
}: {
  code: ReturnType<typeof useCampaignCode>;
}) {
  const { t } = useTranslation();
  const { isDarkmode, NEWCOLORS } = preferencesStore;
  const successColour = isDarkmode ? Palette.success : Palette.successDark;
  const { isShown, text, change, status, isChecking, check } = code;
  if (!isShown) return null;
  const isValid = status === 'valid';
  return (
    <View style={{ gap: 8 }}>
      <View style={{ flexDirection: 'row', alignItems: 'flex-end', gap: 8 }}>
        <View style={{ flex: 1 }}>
          <FloatingLabelInput
            placeholder={`${t('CAMPAIGN_CODE')} (${t('OPTIONAL')})`}
            value={text}
            onChangeText={change}
            editable={!isValid}
            shouldBeEn
            autoCorrect={false}
            autoComplete="off"
            autoCapitalize="characters"
          />
        </View>
        <PrimaryButton
          title={t('APPLY')}
          deactive={isValid || text.trim() === ''}
          isLoading={isChecking}
          onPress={() => void check()}
          style={{ width: 96 }}
        />
      </View>
      {status ? (
        <AppText accessibilityLiveRegion="polite" style={{ color: isValid ? successColour : NEWCOLORS.errorRed }}>
          {t(isValid ? 'CAMPAIGN_CODE_SUBMITTED' : 'CAMPAIGN_CODE_INVALID')}
        </AppText>
      ) : null}
    </View>
  );
});

interface UncheckedCodeQuestionProps {
  isAsking: boolean;
  setIsAsking: (isAsking: boolean) => void;
  /** Sends the order without the code. */
  onContinue: () => void;
}

/** Asks whether to go on without a code that isn't known to be valid. */
export const UncheckedCodeQuestion = observer(function UncheckedCodeQuestion({
  isAsking,
  setIsAsking,
  onContinue,
}: UncheckedCodeQuestionProps) {
  const { t } = useTranslation();
  const { major, minor } = preferencesStore.NEWCOLORS;
  return (
    <ConfirmModal
      isModalVisible={isAsking}
      onModalClose={() => setIsAsking(false)}
      modalMessage={t('YOU_HAVE_NOT_VERIFIED_THE_CAMPAIGN_CODE')}
      cancelButtonText={t('BACK')}
      actionButtonText={t('CONTINUE')}
      confirmBg={minor}
      titleStyle={{ color: major }}
      handleConfirm={() => {
        setIsAsking(false);
        onContinue();
      }}
    />
  );
});
