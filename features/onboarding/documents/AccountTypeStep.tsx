import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import type { DocumentType } from '@/api/onboarding';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { AccountType } from '@/features/onboarding/onboardingRoutes';
import { StepPage } from '@/features/onboarding/StepPage';
import type { StepProps } from '@/features/onboarding/stepProps';
import { AppIcon } from '@/ui/icons/AppIcon';
import { AppText } from '@/ui/text/AppText';

const choices = [
  {
    accountType: 'OPEN_ACCOUNT_WITH_SMART_IDENTITY_CARD',
    documentType: 'NATIONAL_CARD',
    text: 'SMART_IDENTITY_CARD_DESCRIPTION',
  },
  {
    accountType: 'OPEN_ACCOUNT_WITH_IDENTITY_CARD_RECEIPT',
    documentType: 'BIRTH_CERTIFICATE',
    text: 'IDENTITY_CARD_RECEIPT_DESCRIPTION',
  },
] as const;

type AccountTypeStepProps = Omit<StepProps<{ accountType: AccountType; documentType: DocumentType }>, 'requestId'>;

/** Which identity papers the applicant has. Nothing is sent yet. */
export const AccountTypeStep = observer(function AccountTypeStep({ onComplete, onGoBack }: AccountTypeStepProps) {
  const { t } = useTranslation();
  const { border, major } = preferencesStore.NEWCOLORS;
  return (
    <StepPage
      title={t('OPENING_ACCOUNT_DOCUMENT_TYPE')}
      subtitle={t('OPENING_ACCOUNT_DOCUMENT_TYPE_DESCRIPTION')}
      onGoBack={onGoBack}
    >
      {choices.map(({ accountType, documentType, text }) => (
        <Pressable
          key={accountType}
          accessibilityRole="button"
          onPress={() => onComplete({ accountType, documentType })}
          style={({ pressed }) => [
            {
              flexDirection: 'row',
              alignItems: 'center',
              gap: 16,
              padding: 16,
              borderWidth: 1,
              borderRadius: 12,
              borderColor: border,
              backgroundColor: major,
            },
            pressed && { opacity: 0.6 },
          ]}
        >
          <AppIcon name="image" size={32} />
          <View style={{ flex: 1, gap: 4 }}>
            <AppText style={{ fontSize: 16, fontWeight: '700' }}>{t(accountType)}</AppText>
            <AppText style={{ fontSize: 14 }}>{t(text)}</AppText>
          </View>
        </Pressable>
      ))}
    </StepPage>
  );
});
