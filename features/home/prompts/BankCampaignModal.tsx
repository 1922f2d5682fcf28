/*
 * Shows a campaign in a window of its own, with a picture, a code that is copied by a press, and a
 * description. The code and the description are each left out when the translations lack them.
 * Closing takes two steps: the window only asks its owner through onModalClose, and once the owner
 * has hidden it, the unmounting starts a timer that ends in onModalHide. HomePrompts relies on
 * this order, as it drops the window and clears the prompt only on the second call.
 */
import { useEffect, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { copyText } from '@/core/platform/copyText';
import { settings } from '@/core/settings';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useLatestCallback } from '@/core/useLatestCallback';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { DialogCard } from '@/ui/dialogs/DialogCard';
import { ModalWindow } from '@/ui/dialogs/ModalWindow';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { Picture } from '@/ui/look/Picture';
import { passThrough } from '@/ui/look/passThrough';
import { AppText } from '@/ui/text/AppText';
import { InlineToast } from '@/ui/toasts/InlineToast';

interface BankCampaignModalProps {
  /**
   * Called by the backdrop, the close button and the window itself. Nothing here hides the window,
   * so an owner that ignores the call keeps it open.
   */
  onModalClose: () => void;
  /** The card has faded away. */
  onModalHide?: () => void;
}

/**
 * Milliseconds from the unmounting to the call of onModalHide. The owner may remove everything on
 * that call, so a wait shorter than the fade would cut the fade off.
 */
const FADING_MS = 300;

/** The campaign for opening a bank account. Its code comes with the server's texts, and goes with them. */
export const BankCampaignModal = whileOpen(function BankCampaignModal({
  onModalClose,
  onModalHide,
}: BankCampaignModalProps) {
  const { t, hasTranslation } = useTranslation();
  const { NEWCOLORS } = preferencesStore;
  // The card is 32 narrower than the window and centred, which leaves 16 on either side: a window
  // of 360 gives a card of 328.
  const { width } = useWindowDimensions();
  // Shown inside the window, as the app's toasts would lie below it.
  const [message, setMessage] = useState('');
  // The message appears only when copyText reports success; otherwise nothing is shown. The toast
  // empties the message when it hides, so that copying again counts as a change and shows it once
  // more.
  const copyCode = async () => {
    if (await copyText(t('CAMPAIGN_CODE_VALUE'))) setMessage(t('PROMOTION_COPIED') || 'Copied!');
  };
  // The effect below depends on this function. If it were a new one after a render, the cleanup
  // would run and report the window as hidden while it is still open. HomePrompts does pass a new
  // callback on each of its renders, so onModalHide can't be a dependency itself.
  const reportHidden = useLatestCallback(() => onModalHide?.());
  // Not cancelled, as the owner waits for this call.
  useEffect(() => () => void setTimeout(reportHidden, FADING_MS), [reportHidden]);
  return (
    <ModalWindow animationType="fade" label={t('BANK_ACCOUNT_OPENING_CAMPAIGN')} onClose={onModalClose}>
      <Pressable
        aria-hidden
        tabIndex={-1}
        onPress={onModalClose}
        style={[StyleSheet.absoluteFill, { backgroundColor: 'rgba(0,0,0,0.2)' }]}
      />
      <View style={[{ flex: 1, alignItems: 'center', justifyContent: 'center' }, passThrough]}>
        <DialogCard style={{ width: width - 32, maxHeight: '90%' }}>
          <ScrollView style={{ flexGrow: 0 }} contentContainerStyle={{ padding: 16, gap: 16, alignItems: 'center' }}>
            <AppText accessibilityRole="header" style={{ fontSize: 14, fontWeight: '500', alignSelf: 'stretch' }}>
              {t('BANK_ACCOUNT_OPENING_CAMPAIGN')}
            </AppText>
            <View style={{ height: 1, alignSelf: 'stretch', backgroundColor: NEWCOLORS.border }} />
            <Picture
              source={`${settings.staticFilesUrl}/img/dashboard-campaign-01.jpg`}
              cachePolicy="disk"
              contentFit="cover"
              style={{ width: '100%', aspectRatio: 16 / 9, borderRadius: 12, backgroundColor: NEWCOLORS.neutralBody }}
            />
            {hasTranslation('CAMPAIGN_CODE_VALUE') ? (
              <Pressable
                accessibilityRole="button"
                onPress={() => void copyCode()}
                style={({ pressed }) => ({
                  minHeight: 44,
                  flexDirection: 'row',
                  alignItems: 'center',
                  gap: 8,
                  paddingHorizontal: 16,
                  borderWidth: 1,
                  borderColor: NEWCOLORS.minor,
                  borderRadius: 22,
                  opacity: pressed ? 0.6 : 1,
                })}
              >
                <AppText style={{ fontSize: 14, fontWeight: '500' }}>{t('CAMPAIGN_CODE_VALUE')}</AppText>
                <SvgIcon name="copy" size={18} />
              </Pressable>
            ) : null}
            {hasTranslation('CAMPAIGN_CODE_DESCRIPTION') ? (
              <AppText style={{ fontSize: 14, lineHeight: 20, textAlign: 'center' }}>
                {t('CAMPAIGN_CODE_DESCRIPTION')}
              </AppText>
            ) : null}
            <SecondaryButton title={t('CLOSE')} onPress={onModalClose} />
          </ScrollView>
        </DialogCard>
      </View>
      <InlineToast message={message} type="success" onHide={() => setMessage('')} />
    </ModalWindow>
  );
});
