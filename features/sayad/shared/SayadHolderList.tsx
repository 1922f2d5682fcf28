import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { SayadHolder } from '@/api/sayad';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { Panel } from '@/ui/cards/Panel';
import { AppText } from '@/ui/text/AppText';
import { Heading } from '@/ui/text/Heading';

interface SayadHolderListProps {
  holders?: readonly SayadHolder[] | null;
  /** Tells the nationality, too, and the one id that goes with it. */
  hasNationality?: boolean;
  /** For a list that is still being written, under a heading of its own. */
  onDelete?: (place: number) => void;
}

/** Whom a cheque is for, or who has it now. */
export const SayadHolderList = observer(function SayadHolderList({
  holders,
  hasNationality = false,
  onDelete,
}: SayadHolderListProps) {
  const { t } = useTranslation();
  const { neutralDark } = preferencesStore.NEWCOLORS;
  return (
    <View style={{ gap: 12, marginTop: 24 }}>
      {onDelete ? null : <Heading size={14}>{t('CHEQUE_RECIPIENTS')}</Heading>}
      {holders?.map((holder, place) => (
        <Panel key={place} style={{ gap: 12 }}>
          <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
            <View style={{ flex: 1, gap: 4 }}>
              <AppText style={{ fontSize: 14, fontWeight: '500' }}>{holder.name}</AppText>
              {idsOf(holder, hasNationality).map((id, index) => (
                <AppText key={index} style={{ color: neutralDark }}>
                  {id}
                </AppText>
              ))}
            </View>
            {onDelete ? (
              <IconButton icon="delete" label={`${t('delete')}, ${holder.name}`} onPress={() => onDelete(place)} />
            ) : null}
          </View>
          {hasNationality ? <Fact label={t('NATIONALITY')} value={t(holder.nationality)} /> : null}
          <Fact label={t('PERSONALITY_TYPE')} value={t(holder.personalityType)} />
        </Panel>
      ))}
    </View>
  );
});

function idsOf({ nationality, nationalId = '', pervasiveId = '' }: SayadHolder, hasNationality: boolean): string[] {
  if (hasNationality) return [nationality === 'PERSIAN' ? nationalId : pervasiveId];
  return [nationalId, pervasiveId].filter(Boolean);
}

const Fact = observer(function Fact({ label, value }: { label: string; value?: string }) {
  const { border, neutralDark } = preferencesStore.NEWCOLORS;
  return (
    <View
      style={{
        flexDirection: 'row',
        justifyContent: 'space-between',
        gap: 8,
        paddingTop: 12,
        borderTopWidth: 1,
        borderColor: border,
      }}
    >
      <AppText style={{ color: neutralDark }}>{label}</AppText>
      <AppText style={{ flexShrink: 1 }}>{value}</AppText>
    </View>
  );
});
