import { useState } from 'react';
import { useQuery } from '@tanstack/react-query';
import { ScrollView } from 'react-native';
import { getOpenApiScopes, type OpenApiPermission } from '@/api/openApi';
import { expectSuccess } from '@/core/request/apiRequest';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { CheckRow } from '@/ui/choices/CheckRow';
import { DateField } from '@/ui/dates/DateField';
import { endOfDay } from '@/ui/dates/dates';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { noteUnderField } from '@/ui/fields/noteUnderField';
import { LoadFailed } from '@/ui/lists/LoadFailed';
import { AppText } from '@/ui/text/AppText';
import { Loading } from '@/ui/waiting/Loading';

/** What is sent of an access; the day as milliseconds in text, or nothing. */
export type Send = (title: string, scopes: string[], expireDate: string) => void;

interface AccessTokenFormProps {
  /** The access that is changed; without one a new one is made. */
  grant?: OpenApiPermission;
  isBusy: boolean;
  onSend: Send;
}

const inOneYear = () => {
  const date = new Date();
  return date.setFullYear(date.getFullYear() + 1);
};

/** What another program is called here, how long it has access, and to what. */
export function AccessTokenForm({ grant, isBusy, onSend }: AccessTokenFormProps) {
  const { t } = useTranslation();
  const [title, setTitle] = useState(grant?.title ?? '');
  const [expireDate, setExpireDate] = useState(() => (grant ? (grant.expireDate ?? null) : inOneYear()));
  // In the order of the user's taps. What the list no longer has stays in an access that has it.
  const [selected, setSelected] = useState(grant?.scopes ?? []);
  const scopes = useQuery({
    queryKey: ['openApiScopes'],
    queryFn: async () => (await expectSuccess(getOpenApiScopes())).scopes ?? [],
    staleTime: 0,
    gcTime: 0,
    refetchOnWindowFocus: false,
  });
  const isWaiting = scopes.isFetching && !scopes.data;
  const handleScopeSelect = (code: string) =>
    setSelected(selected.includes(code) ? selected.filter((one) => one !== code) : [...selected, code]);

  if (!grant && scopes.isLoading) return <Loading height={160} />;
  return (
    <>
      <ScrollView style={{ flexShrink: 1 }} keyboardShouldPersistTaps="handled">
        <FloatingLabelInput required placeholder={t('ACCESS_TOKEN_TITLE')} value={title} onChangeText={setTitle} />
        <DateField
          title={t('TOKEN_EXPIRE_DATE')}
          required={!grant}
          shouldNotNull={false}
          value={expireDate}
          // Until the end of that day: picked in the morning, "today" would already be over.
          setDatePicked={(instant) => setExpireDate(instant && endOfDay(instant))}
        />
        {grant || !expireDate ? (
          <AppText style={noteUnderField}>{`* ${t('NO_EXPIRATION_ONE_YEAR_DEFAULT')}`}</AppText>
        ) : null}
        <AppText accessibilityRole="header" style={{ marginTop: 24, marginBottom: 4, fontSize: 14, fontWeight: '500' }}>
          {t('CHOOSE_ACCESS_TOKEN_SCOPE')}
        </AppText>
        {isWaiting ? <Loading height={120} /> : null}
        {scopes.error && !isWaiting ? (
          <LoadFailed isInset failure={scopes.error.message} onRetry={() => void scopes.refetch()} />
        ) : (
          scopes.data?.map((code) => (
            <CheckRow
              key={code}
              title={t(code)}
              subtitle={t(`${code}_ACCESS_DESCRIPTION`)}
              isChecked={selected.includes(code)}
              onPress={() => handleScopeSelect(code)}
            />
          ))
        )}
      </ScrollView>
      <PrimaryButton
        title={t(grant ? 'update' : 'create')}
        deactive={!title || selected.length === 0}
        isLoading={isBusy}
        onPress={() => onSend(title, selected, String(expireDate ?? ''))}
      />
    </>
  );
}
