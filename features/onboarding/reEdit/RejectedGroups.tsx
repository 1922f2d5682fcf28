/*
 * Draws the rejected groups of a request as cards, under a heading picked by whether all of them
 * have been sent again. The list binds each group's id into the edit handler of its card, so a
 * card knows only its own group. No state is kept here: the groups, their `completed` flags and
 * the hold on the buttons come in as props, and the colours from the preferences store.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { t } from '@/core/translations/LanguageProvider';
import type { RejectedStepGroup } from '@/features/onboarding/shared/rejectedGroups';
import { IconTitleButton } from '@/ui/buttons/IconTitleButton';
import { Line } from '@/ui/cards/Line';
import { AppIcon } from '@/ui/icons/AppIcon';
import { AppText } from '@/ui/text/AppText';

/** The heading above the groups. */
export const headingOf = (groups: readonly RejectedStepGroup[]) =>
  t(
    groups.every(({ completed }) => completed)
      ? 'REQUEST_RESUBMITTED_SUCCESSFULLY'
      : 'REQUEST_REJECTED_IN_FOLLOWING_STEPS',
  );

interface RejectedGroupsProps {
  rejectedGroups: readonly RejectedStepGroup[];
  /** The reviewer's remark on the whole request. */
  adminReason?: string;
  /** Each group then has its own button. */
  onEdit?: (id: string) => void;
  /** One of them is being opened. */
  isHeld?: boolean;
}

/** What has to be done again, and why, and what has been done of it. */
export const RejectedGroups = observer(function RejectedGroups({
  rejectedGroups,
  adminReason,
  onEdit,
  isHeld,
}: RejectedGroupsProps) {
  // An empty list counts as done, since `every` holds for it. `headingOf` makes the same test, so
  // the remark and the heading agree: with one of two groups completed, the heading still speaks
  // of rejection and the remark still shows.
  const isDone = rejectedGroups.every(({ completed }) => completed);
  // A missing `onEdit` has to reach the card as undefined, because the card decides by it whether
  // to draw a button. An arrow function made in every case would give unfinished cards a button
  // that throws when pressed.
  return (
    <View style={{ gap: 12 }}>
      {!isDone && adminReason ? (
        <>
          <AppText style={{ textAlign: 'center' }}>{adminReason}</AppText>
          <Line />
        </>
      ) : null}
      {rejectedGroups.map((group) => (
        <GroupCard key={group.id} group={group} onEdit={onEdit && (() => onEdit(group.id))} isHeld={isHeld} />
      ))}
    </View>
  );
});

interface GroupCardProps extends Pick<RejectedGroupsProps, 'isHeld'> {
  group: RejectedStepGroup;
  /**
   * Takes no id, unlike the prop of the list: the group is already bound in.
   */
  onEdit?: () => void;
}

const GroupCard = observer(function GroupCard({ group, onEdit, isHeld }: GroupCardProps) {
  const { border, errorRed, primaryDark } = preferencesStore.NEWCOLORS;
  const { completed, labelKey, rejectReasons } = group;
  // A completed group keeps only its title row. Otherwise the reasons of all its steps run on as
  // one list: two under one step and one under another give three rows. The rows are keyed by
  // index because two steps may give the same text.
  return (
    <View style={{ borderWidth: 1, borderRadius: 12, borderColor: completed ? primaryDark : border }}>
      <View style={{ minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12 }}>
        {completed ? <AppIcon name="check-box-checked" /> : <AppIcon name="reject" ink={errorRed} />}
        <AppText style={{ flex: 1, fontSize: 14, fontWeight: '700' }}>{t(labelKey)}</AppText>
        {!completed && onEdit ? (
          <IconTitleButton
            icon="edit-circle-black"
            title={t('EDIT')}
            onPress={onEdit}
            disabled={isHeld}
            style={{ width: 'auto' }}
          />
        ) : null}
      </View>
      {completed ? null : (
        <View style={{ gap: 6, padding: 12, borderTopWidth: 1, borderColor: border }}>
          {Object.values(rejectReasons)
            .flat()
            .map((reason, index) => (
              <View key={index} style={{ flexDirection: 'row', gap: 6 }}>
                <AppText aria-hidden style={{ color: errorRed }}>
                  •
                </AppText>
                <AppText style={{ flex: 1 }}>{reason}</AppText>
              </View>
            ))}
        </View>
      )}
    </View>
  );
});
