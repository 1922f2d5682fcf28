/*
 * Draws a campaign's promotion code as a rounded chip with a copy icon, and confirms with a toast
 * once the copy has succeeded.
 */
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { copyText } from '@/core/platform/copyText';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { leftToRightText } from '@/ui/look/leftToRight';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';
import { ToastIt } from '@/ui/toasts/toasts';

/** A promotion code that a press copies. */
export const PromotionCodeChip = observer(function PromotionCodeChip({ code }: { code: string }) {
  const { t } = useTranslation();
  // Waits for copyText and stays silent when the result is falsy, so a copy that didn't succeed
  // isn't announced. The bare code is copied, without the label shown before it.
  const handleCopyPromotionCode = async () => {
    if (await copyText(code)) ToastIt(t('PROMOTION_COPIED'));
  };
  // The pressable is at least 44 high even where the chip inside is lower, which keeps it easy to
  // hit. flexShrink lets a long code wrap instead of pushing the icon out of the row.
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => void handleCopyPromotionCode()}
      style={({ pressed }) => ({ minHeight: 44, justifyContent: 'center', opacity: pressed ? 0.6 : 1 })}
    >
      <View
        style={{
          flexDirection: 'row',
          alignItems: 'center',
          gap: 8,
          paddingVertical: 6,
          paddingHorizontal: 12,
          borderRadius: 20,
          borderWidth: 1,
          borderColor: Palette.neutralLightest,
          backgroundColor: Palette.neutralWhite,
        }}
      >
        <AppText style={{ flexShrink: 1, fontSize: 12, fontWeight: '500', color: Palette.neutralDarkest }}>
          {`${t('PROMOTION_CODE')}: ${leftToRightText(code)}`}
        </AppText>
        <SvgIcon name="copy" size={16} isBlack />
      </View>
    </Pressable>
  );
});
