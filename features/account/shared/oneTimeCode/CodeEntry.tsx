import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { AppText } from '@/ui/text/AppText';
import { FittedText } from '@/ui/text/FittedText';
import { OtpInput } from './OtpInput';
import type { CodeFlow } from './useCodeFlow';

interface CodeEntryProps {
  flow: CodeFlow;
  /** The address or number that the code went to. */
  target: string;
  /** Back to where the target can be changed. */
  onEdit: () => void;
  /** Stands in the place of the target while that is being changed here. */
  editor?: ReactNode;
  hint: string;
  /** Stands between the hint and the boxes. */
  children?: ReactNode;
}

/** Where the code went, and the boxes for it. */
export const CodeEntry = observer(function CodeEntry({ flow, target, onEdit, editor, hint, children }: CodeEntryProps) {
  const { t } = useTranslation();
  const { NEWCOLORS } = preferencesStore;
  return (
    <View style={{ width: '100%', gap: 16 }}>
      {editor ?? (
        <View
          style={{
            minHeight: 48,
            flexDirection: 'row',
            alignItems: 'center',
            borderWidth: 1,
            borderRadius: 24,
            borderColor: NEWCOLORS.border,
            paddingStart: 44,
            paddingEnd: 4,
          }}
        >
          <FittedText
            ellipsizeMode="middle"
            style={{
              flex: 1,
              minWidth: 0,
              fontSize: 16,
              fontWeight: '700',
              textAlign: 'center',
              writingDirection: 'ltr',
            }}
          >
            {target}
          </FittedText>
          <IconButton icon="edit-circle" label={t('edit')} onPress={onEdit} />
        </View>
      )}
      <AppText style={{ fontSize: 14, textAlign: 'center' }}>
        {flow.countdown.seconds ? hint : t('ENTER_CODE_IF_IT_COMES')}
      </AppText>
      {children}
      <OtpInput key={flow.boxesKey} setCode={flow.setCode} />
      {flow.isCodeValid ? null : (
        <AppText aria-live="polite" style={{ textAlign: 'center', color: NEWCOLORS.errorRed }}>
          {t('ENTER_CODE_WITH_EN_NUMBERS')}
        </AppText>
      )}
    </View>
  );
});
