import { observer } from 'mobx-react-lite';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import type { FinancialYear } from '@/core/stores/types';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { FieldButton } from '@/ui/buttons/FieldButton';
import { financialYearLine } from '@/features/accounting/shared/financialYears';

interface FinancialYearSelectorButtonProps {
  selectedFY: FinancialYear | undefined;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

/** Shows the year in which a screen works. */
export const FinancialYearSelectorButton = observer(function FinancialYearSelectorButton({
  selectedFY,
  onPress,
  style,
  containerStyle,
}: FinancialYearSelectorButtonProps) {
  // Draws again when the language changes.
  useTranslation();
  return (
    <View style={[{ width: '100%' }, containerStyle]}>
      <FieldButton
        title={financialYearLine(selectedFY)}
        icon="chevron-down"
        isOneLine
        onPress={onPress}
        style={style}
        titleStyle={{ fontWeight: '700' }}
      />
    </View>
  );
});
