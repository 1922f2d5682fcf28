import { useMemo, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { ScrollView, View } from 'react-native';
import type { CoaNode, PostingRole, PostingRoleHealth } from '@/api/chartOfAccounts';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useUpdateDefaultAccountMappings } from '@/features/accounting/shared/coaChanges';
import { friendlyRoleKey, type PathDraft } from '@/features/accounting/shared/postingRoles';
import { BottomSheetModal } from '@/ui/dialogs/BottomSheetModal';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';
import { Heading } from '@/ui/text/Heading';
import { ToastIt, ToastItAlert, toastMutationCatchError } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';
import { neededSubLedger, pathSummaryText, toMapping, toPathDraft } from './pathDrafts';
import { PostingGroupHeader } from './PostingGroupHeader';
import { PostingPathEditor } from './PostingPathEditor';
import { PostingRoleRow } from './PostingRoleRow';
import { buildGroupedData, computeInitialExpandedGroups } from './roleGroups';
import { useSubLedgerOptions } from './subLedgerOptions';

type Drafts = Partial<Record<PostingRole, PathDraft>>;

interface PostingDefaultsPageProps {
  fyId: string;
  roles: PostingRoleHealth[];
  postingAllowed: boolean;
  generalTypes: CoaNode[];
}

/** All roles of a business's year with the accounts that they are posted to, which the user changes one by one. */
export const PostingDefaultsPage = observer(function PostingDefaultsPage({
  fyId,
  roles,
  postingAllowed,
  generalTypes,
}: PostingDefaultsPageProps) {
  const { t } = useTranslation();
  const { errorRed } = preferencesStore.NEWCOLORS;
  const groups = useMemo(() => buildGroupedData(roles), [roles]);
  const [expanded, setExpanded] = useState(() => computeInitialExpandedGroups(groups));

  const stored = useMemo<Drafts>(
    () => Object.fromEntries(roles.map((one) => [one.role, toPathDraft(one, generalTypes)])),
    [roles, generalTypes],
  );
  /** Unsaved choices. They are dropped when the stored paths change. */
  const [edited, setEdited] = useState<{ over: Drafts; drafts: Drafts }>({ over: stored, drafts: {} });
  const drafts = edited.over === stored ? { ...stored, ...edited.drafts } : stored;

  const [openRole, setOpenRole] = useState<PostingRole>();
  const openDraft = openRole && drafts[openRole];
  const neededTypes = roles.flatMap(({ role }) => neededSubLedger(role, drafts[role]!, generalTypes) ?? []);
  const subLedgers = useSubLedgerOptions([...new Set(neededTypes)].sort());

  const { isBusy, run } = useBusy();
  const { mutateAsync: save } = useUpdateDefaultAccountMappings(businessStore.selectedBusinessId, fyId);
  const saveRole = (role: PostingRole, draft: PathDraft) =>
    run(async () => {
      try {
        await save({ [role]: toMapping(draft) });
      } catch (error) {
        toastMutationCatchError(error, ToastItAlert, t, 'problem');
        return;
      }
      ToastIt(t('COA_POSTING_DEFAULT_SAVED'));
      setOpenRole((open) => (open === role ? undefined : open));
    });

  return (
    <>
      <ScrollView contentContainerStyle={{ gap: 12, padding: 16 }}>
        <Heading>{t('COA_POSTING_DEFAULTS_TITLE')}</Heading>
        <AppText style={{ fontSize: 12 }}>{t('COA_POSTING_DEFAULTS_HELP')}</AppText>
        {postingAllowed ? null : (
          <View style={{ padding: 12, borderRadius: 10, backgroundColor: Palette.errorLighter }}>
            <AppText style={{ fontWeight: '500', color: errorRed }}>{t('RED_ACCOUNTS_MISSING')}</AppText>
          </View>
        )}
        {groups.map((group) => {
          const isExpanded = expanded.includes(group.index);
          return (
            <View key={group.index}>
              <PostingGroupHeader
                group={group}
                expanded={isExpanded}
                onToggle={() =>
                  setExpanded((open) =>
                    isExpanded ? open.filter((index) => index !== group.index) : [...open, group.index],
                  )
                }
              />
              {isExpanded
                ? group.roles.map((roleRow) => {
                    const { role } = roleRow;
                    const draft = drafts[role]!;
                    const neededType = neededSubLedger(role, draft, generalTypes);
                    return (
                      <PostingRoleRow
                        key={role}
                        roleRow={roleRow}
                        summary={pathSummaryText(draft, generalTypes, neededType && subLedgers.get(neededType)?.data)}
                        onEdit={() => setOpenRole(role)}
                      />
                    );
                  })
                : null}
            </View>
          );
        })}
      </ScrollView>
      <BottomSheetModal
        hasCloseBtn
        modalHeight="20%"
        label={openRole && t(friendlyRoleKey(openRole))}
        isModalVisible={openDraft !== undefined}
        onModalClose={() => setOpenRole(undefined)}
        isBusy={isBusy}
        style={{ padding: 16, paddingTop: 24 }}
      >
        {openDraft ? (
          <View style={{ paddingBottom: 24 }}>
            <Heading style={{ marginEnd: 40 }}>{t(friendlyRoleKey(openRole))}</Heading>
            <AppText style={{ marginEnd: 40, fontSize: 10 }}>{t(openRole)}</AppText>
            <PostingPathEditor
              role={openRole}
              draft={openDraft}
              generalTypes={generalTypes}
              subLedgers={subLedgers}
              onChange={(draft) =>
                setEdited((before) => ({
                  over: stored,
                  drafts: { ...(before.over === stored && before.drafts), [openRole]: draft },
                }))
              }
              isSaving={isBusy}
              onSave={() => void saveRole(openRole, openDraft)}
            />
          </View>
        ) : null}
      </BottomSheetModal>
    </>
  );
});
