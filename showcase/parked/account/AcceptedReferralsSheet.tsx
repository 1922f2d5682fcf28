/*
 * Shows a list of accepted referrals in a sheet of half height, one card per person, with a
 * centred text when the list is empty. The owner passes the list in and hears about closing
 * through `setIsModalVisible(false)`; nothing is fetched or kept here.
 */
import { FlatList, View } from 'react-native';
import type { AcceptedReferral } from '@/api/account';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { Card } from '@/ui/cards/Card';
import { DateText } from '@/ui/dates/DateText';
import { BottomSheetModal } from '@/ui/dialogs/BottomSheetModal';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { AppText } from '@/ui/text/AppText';

interface AcceptedReferralsSheetProps {
  setIsModalVisible: (isVisible: boolean) => void;
  acceptedList: AcceptedReferral[];
}

/** Who came by the user's invitation. */
export const AcceptedReferralsSheet = whileOpen(function AcceptedReferralsSheet({
  setIsModalVisible,
  acceptedList,
}: AcceptedReferralsSheetProps) {
  const { t } = useTranslation();
  // The index in the list key keeps rows apart when an email repeats or is absent: two rows
  // without one become `0 undefined` and `1 undefined`. Email and first name are skipped when
  // empty, while the date is drawn on each card. `flexGrow: 1` stretches the content to the height
  // of the list, without which the empty text would have no room to centre in.
  return (
    <BottomSheetModal
      onModalClose={() => setIsModalVisible(false)}
      hasCloseBtn
      hasOwnScroll
      modalHeight="50%"
      fixedHeight
      label={t('PELORA_INVITE_TITLE')}
      style={{ padding: 0, paddingTop: 56 }}
    >
      <FlatList
        data={acceptedList}
        keyExtractor={({ email }, index) => `${index} ${email}`}
        contentContainerStyle={{ flexGrow: 1, gap: 12, paddingHorizontal: 16, paddingBottom: 16 }}
        renderItem={({ item: { email, firstname, createDate } }) => (
          <Card style={{ padding: 12, gap: 4 }}>
            {email ? <AppText style={{ fontSize: 14, fontWeight: '700' }}>{email}</AppText> : null}
            {firstname ? <AppText style={{ fontSize: 14 }}>{firstname}</AppText> : null}
            <DateText value={createDate} style={{ fontSize: 12 }} />
          </Card>
        )}
        ListEmptyComponent={
          <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}>
            <AppText style={{ fontSize: 14, textAlign: 'center' }}>{t('noReferrals')}</AppText>
          </View>
        }
      />
    </BottomSheetModal>
  );
});
