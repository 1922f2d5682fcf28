/*
 * Draws a sheet with a required input for the first and the last name and a button to register.
 * Values, errors and the submission belong to the owner: typing and blur go up through callbacks
 * with the name of the field, and the results come back as props. The sheet itself decides just
 * whether the button may be pressed and which closing callback to use.
 */
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { BottomSheetModal } from '@/ui/dialogs/BottomSheetModal';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { AppText } from '@/ui/text/AppText';
import { Loading } from '@/ui/waiting/Loading';

/**
 * Drives the order of the inputs, the `Field` type and the readiness check together. A new entry
 * also needs a label in `labels`, and the owner must then supply its value, error flag and rule.
 */
const fields = ['firstName', 'lastName'] as const;
type Field = (typeof fields)[number];

interface CompleteProfileSheetProps {
  setIsModalVisible: (isVisible: boolean) => void;
  /**
   * Replaces the default closing when given: `setIsModalVisible(false)` is then not called from
   * here, so the owner has to hide the sheet itself.
   */
  onModalClose?: () => void;
  values: Record<Field, string>;
  /**
   * Set by the owner. The expressions in `regex` are not run here; the sheet reads just their
   * `errorText`.
   */
  errors: Record<Field, boolean>;
  /** The rule of each field, with the text of its error. */
  regex: Record<Field, { regex: RegExp; errorText: string }>;
  onChangeText: (value: string, field: Field) => void;
  handleBlur: (field: Field) => void;
  handleContinue: () => void;
  isSigningUp: boolean;
}

/** Asks for the name alone. The user cannot dismiss it: its owner hides it. */
export const CompleteProfileSheet = whileOpen(function CompleteProfileSheet({
  setIsModalVisible,
  onModalClose,
  values,
  errors,
  regex,
  onChangeText,
  handleBlur,
  handleContinue,
  isSigningUp,
}: CompleteProfileSheetProps) {
  const { t } = useTranslation();
  const labels = { firstName: t('FIRST_NAME'), lastName: t('LAST_NAME') };
  // With `firstName` 'Sara' and `lastName` still empty the second test fails and the button stays
  // inactive. Untouched empty fields need no error flag for that, and a value of one space counts
  // as filled unless the owner flags it.
  const isReady = fields.every((field) => values[field] !== '' && !errors[field]);
  // While `isSigningUp` is true the spinner takes the button's place, so a second press cannot
  // start another registration. The minimum height of 48 keeps the row from collapsing during the
  // swap.
  return (
    <BottomSheetModal
      onModalClose={onModalClose ?? (() => setIsModalVisible(false))}
      modalHeight="25%"
      label={t('COMPLETE_PROFILE')}
      style={{ padding: 24 }}
    >
      <AppText accessibilityRole="header" style={{ fontSize: 18, fontWeight: '900' }}>
        {t('COMPLETE_PROFILE')}
      </AppText>
      <AppText style={{ marginTop: 4, fontSize: 14 }}>{t('ENTER_INFO_TO_CONTINUE_REGISTRATION')}</AppText>
      {fields.map((field) => (
        <FloatingLabelInput
          key={field}
          placeholder={labels[field]}
          required
          value={values[field]}
          onChangeText={(text) => onChangeText(text, field)}
          onBlur={() => handleBlur(field)}
          hasError={errors[field]}
          errorText={regex[field].errorText}
        />
      ))}
      <View style={{ minHeight: 48, marginVertical: 24 }}>
        {isSigningUp ? (
          <Loading />
        ) : (
          <PrimaryButton title={t('REGISTER')} onPress={handleContinue} deactive={!isReady} />
        )}
      </View>
    </BottomSheetModal>
  );
});
