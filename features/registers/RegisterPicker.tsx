import { View } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { CreateLink } from '@/ui/buttons/CreateLink';
import { Card } from '@/ui/cards/Card';
import { ListSheet } from '@/ui/dialogs/ListSheet';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { EmptyList } from '@/ui/lists/EmptyList';
import { List } from '@/ui/lists/List';
import { useRefresh } from '@/ui/lists/useRefresh';
import { AppText } from '@/ui/text/AppText';
import { registers, useRegister, type RegisterRecord, type RegisterType } from './registers';

export interface RegisterPickerProps<Type extends RegisterType> {
  type: Type;
  /** Called with false when the picker closes, whatever the reason. */
  setIsModalVisible: (isVisible: boolean) => void;
  onSelect: (record: RegisterRecord<Type>, title: string) => void;
  /** Opens the form for a new record, which brings the picker back. */
  setIsCreateModalVisible: (isVisible: boolean) => void;
  /** The user has left without a record. */
  onModalClose?: () => void;
}

/** Chooses a record of a register, such as a bank account. */
export const RegisterPicker = whileOpen(function RegisterPicker<Type extends RegisterType>({
  type,
  setIsModalVisible,
  onSelect,
  setIsCreateModalVisible,
  onModalClose,
}: RegisterPickerProps<Type>) {
  const { t } = useTranslation();
  const { icon, createTitle, emptyText, titleOf, linesOf } = registers[type];
  const { queryKey, records, isLoading, error, refetch } = useRegister(type);
  const refresh = useRefresh(refetch);
  const mayCreate = businessStore.hasAuthority('UPDATE_COMPANY_SETTINGS');
  return (
    <ListSheet
      label={t<RegisterType>(type)}
      onClose={() => {
        onModalClose?.();
        setIsModalVisible(false);
      }}
      hasTopRow={mayCreate}
    >
      {mayCreate ? (
        <CreateLink
          icon={icon}
          title={t(createTitle)}
          onPress={() => {
            setIsCreateModalVisible(true);
            setIsModalVisible(false);
          }}
        />
      ) : null}
      <List
        data={records}
        newRowsOf={queryKey}
        keyExtractor={({ _id }) => _id}
        isLoading={isLoading}
        hasFailed={error !== null}
        failure={error?.message}
        onRetry={() => void refetch()}
        {...refresh}
        renderItem={({ item }) => (
          <Card
            onPress={() => {
              onSelect(item, titleOf(item));
              setIsModalVisible(false);
            }}
            style={{ gap: 4, padding: 12 }}
          >
            <AppText style={{ fontSize: 14, fontWeight: '500' }}>{titleOf(item)}</AppText>
            {linesOf(item).map((line) => (
              <AppText key={line} style={{ fontSize: 12 }}>
                {line}
              </AppText>
            ))}
          </Card>
        )}
        style={{ flex: 1 }}
        contentContainerStyle={{ flexGrow: 1, gap: 8, padding: 16 }}
        emptyState={
          <View style={{ flex: 1, justifyContent: 'center' }}>
            <EmptyList title={t(emptyText)} />
          </View>
        }
      />
    </ListSheet>
  );
});
