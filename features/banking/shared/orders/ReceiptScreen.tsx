import type { ChangeFact } from '@/core/request/openChanges';
import { useRef, useState, type ReactNode } from 'react';
import { useFocusEffect, useIsFocused, useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { ScrollView, View } from 'react-native';
import { shareFile } from '@/core/platform/files/shareFile';
import { captureView } from '@/core/platform/pictures/captureView';
import { useBackHandler } from '@/core/platform/window/useBackHandler';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { selectedBankProperties } from '@/session/BankContext';
import { RialAmountText } from '@/ui/amounts/RialAmountText';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { formatDate } from '@/ui/dates/dates';
import { AppIcon } from '@/ui/icons/AppIcon';
import { Palette } from '@/ui/look/Palette';
import { Picture } from '@/ui/look/Picture';
import { SafeScreen } from '@/ui/pages/frames/SafeScreen';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { allowAndroidShare } from '@/ui/pages/screenCapture';
import { AppText } from '@/ui/text/AppText';
import { ReceiptCover } from './ReceiptCover';
import { ValueRow } from '@/ui/text/ValueRow';

interface ReceiptScreenProps {
  /** Already translated. */
  title?: string;
  /** What has happened, in a few words: a success without it. */
  result?: string;
  /** Not all was done. */
  isPartial?: boolean;
  /** Rials; left out where the bank didn't say it. */
  amount?: number;
  /** Stands below the amount, such as how many things were paid. */
  note?: string;
  /** Those that don't apply can be left empty. */
  rows: readonly (ChangeFact | false | '' | null | undefined)[];
  /** Stands below the rows, such as the transfers of a group. */
  children?: ReactNode;
  /** What there is still to do. It isn't on the picture that is shared. */
  footer?: ReactNode;
  /** A cover slides away from it when it opens. */
  isRevealed?: boolean;
  /** Runs before it is left by its button or by the back key. */
  onLeave?: () => void;
}

const EXPORTED_WIDTH = 1080;

/** Day and time at which the receipt was opened, for its row: it stays so, however late a picture is shared. */
export function useReceiptTime(): string {
  const [time] = useState(() => Date.now());
  return formatDate(time, 'dddd jD jMMMM jYYYY HH:mm', { language: 'fa', utcOffset: 210 });
}

/** What the bank has done, to look at and to share as a picture. Open it by `openReceipt`. */
export const ReceiptScreen = observer(function ReceiptScreen({
  title,
  result,
  isPartial = false,
  amount,
  note,
  rows,
  children,
  footer,
  isRevealed = false,
  onLeave,
}: ReceiptScreenProps) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { major } = preferencesStore.NEWCOLORS;
  const receipt = useRef<View>(null);
  const [isSharing, setIsSharing] = useState(false);
  useFocusEffect(allowAndroidShare);

  const leave = () => {
    onLeave?.();
    navigation.navigate('Tabs', { screen: 'BankStack', params: { screen: 'SingleBankingScreen' } });
  };
  useBackHandler(() => {
    leave();
    return true;
  }, useIsFocused());

  const handleImageExport = async () => {
    setIsSharing(true);
    try {
      const options = { format: 'png', quality: 1, width: EXPORTED_WIDTH, fileName: 'receipt' } as const;
      await shareFile(await captureView(receipt, options), 'receipt.png');
    } catch {
      // The button can be pressed again, which is message enough.
    }
    setIsSharing(false);
  };

  return (
    <SafeScreen
      navigation={navigation}
      title={title ?? t('TRANSACTION_RECEIPT')}
      noBack
      hasSecondBtn
      secondBtnIcon="close-circle"
      secondBtnPress={leave}
    >
      <View style={{ flex: 1, overflow: 'hidden' }}>
        <ScrollView>
          <View ref={receipt} collapsable={false} style={{ gap: 16, padding: 16, backgroundColor: major }}>
            <Result text={result} isPartial={isPartial} amount={amount} note={note} />
            {rows.map((row) => (row ? <ValueRow key={row.label} {...row} /> : null))}
            {children}
            <ClosingBand />
          </View>
        </ScrollView>
        {isRevealed ? <ReceiptCover /> : null}
      </View>
      <View style={{ gap: 12, padding: 16 }}>
        {footer}
        <PrimaryButton title={t('SHARE_RECEIPT')} isLoading={isSharing} onPress={() => void handleImageExport()} />
      </View>
    </SafeScreen>
  );
});

const Result = observer(function Result({
  text,
  isPartial,
  amount,
  note,
}: Pick<ReceiptScreenProps, 'amount' | 'isPartial' | 'note'> & { text?: string }) {
  const { t } = useTranslation();
  const { lightLandlingGreen } = preferencesStore.NEWCOLORS;
  const ground = isPartial ? Palette.warningLight : lightLandlingGreen;
  const ink = { textAlign: 'center', color: Palette.neutralDarkest } as const;
  return (
    <View style={{ alignItems: 'center', gap: 8, padding: 24, borderRadius: 16, backgroundColor: ground }}>
      <AppIcon
        name={isPartial ? 'alert-circle' : 'check-circle'}
        size={40}
        ink={isPartial ? Palette.neutralDarkest : Palette.primaryDarker}
      />
      <AppText style={{ fontSize: 14, fontWeight: '700', ...ink }}>{text ?? t('TRANSACTION_SUCCESFUL')}</AppText>
      <RialAmountText style={{ fontSize: 20, fontWeight: '900', ...ink }}>{amount}</RialAmountText>
      {note ? <AppText style={{ fontSize: 12, ...ink }}>{note}</AppText> : null}
    </View>
  );
});

/** The business that shares the receipt, and the bank. */
const ClosingBand = observer(function ClosingBand() {
  const { t } = useTranslation();
  const logo = { width: 36, height: 36 };
  return (
    <View
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'space-between',
        paddingTop: 16,
        borderTopWidth: 1,
        borderColor: preferencesStore.NEWCOLORS.border,
      }}
    >
      <Picture source={require('@/assets/images/pelora.svg')} aria-hidden style={logo} />
      <View style={{ alignItems: 'center' }}>
        <AppText style={{ fontSize: 12 }}>{t('PELORA_TRANSACTION_TAGLINE')}</AppText>
        <AppText style={{ fontSize: 14, fontWeight: '900' }}>{t('PELORA')}</AppText>
      </View>
      <Picture source={selectedBankProperties.icon} aria-hidden style={logo} />
    </View>
  );
});
