/*
 * Draws a button that behaves like a form field with a floating label: pressing it leads to the
 * choice, and the chosen title fills it.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { FieldButton } from '@/ui/buttons/FieldButton';
import { FloatingLabel } from '@/ui/fields/FloatingLabel';

/** What a transfer is for, and the way to choose it. */
export const ReasonField = observer(function ReasonField({
  reasonTitle,
  onPress,
}: {
  reasonTitle: string;
  onPress: () => void;
}) {
  const { t } = useTranslation();
  const { minor, major } = preferencesStore.NEWCOLORS;
  // An empty `reasonTitle` means that nothing is chosen: the word for the reason is then the
  // button's title. Once there is a title, that word moves to the raised label.
  return (
    <View>
      <FieldButton
        title={reasonTitle || t('REASON')}
        label={reasonTitle && t('REASON')}
        required={!reasonTitle}
        icon="chevron-down"
        onPress={onPress}
      />
      {reasonTitle ? (
        <FloatingLabel text={t('REASON')} isRaised raisedTop={-7} colour={minor} background={major} />
      ) : null}
    </View>
  );
});
