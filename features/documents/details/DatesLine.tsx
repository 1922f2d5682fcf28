import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { userAccountStore } from '@/core/stores/userAccount';
import { displayDate, type DateValue } from '@/ui/dates/dates';
import { AppText } from '@/ui/text/AppText';

const DASH_WIDTH = 16;

/** The dates of a document that are set, each behind its name, with a dash between two on the same line. */
export const DatesLine = observer(function DatesLine({
  dates,
}: {
  dates: readonly [label: string, date: DateValue][];
}) {
  const colour = { color: preferencesStore.NEWCOLORS.neutralDarker };
  const texts = dates.flatMap(([label, date]) => {
    const text = displayDate(date, userAccountStore.language);
    return text ? [`${label}: ${text}`] : [];
  });
  if (!texts.length) return null;
  return (
    <View style={{ overflow: 'hidden' }}>
      {/* Each date begins with a dash. At the start of a line the dash lies outside the frame, and can't be seen. */}
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', marginStart: -DASH_WIDTH }}>
        {texts.map((text) => (
          <View key={text} style={{ flexDirection: 'row' }}>
            <AppText aria-hidden style={[{ width: DASH_WIDTH, textAlign: 'center' }, colour]}>
              -
            </AppText>
            <AppText style={colour}>{text}</AppText>
          </View>
        ))}
      </View>
    </View>
  );
});
