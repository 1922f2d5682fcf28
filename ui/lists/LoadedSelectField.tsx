import type { ComponentProps } from 'react';
import type { UseQueryResult } from '@tanstack/react-query';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { RetryRow } from './RetryRow';
import { Loading } from '@/ui/waiting/Loading';
import { SelectField } from '@/ui/choices/SelectField';

interface LoadedSelectFieldProps<Row> extends Pick<ComponentProps<typeof SelectField>, 'defaultValue' | 'required'> {
  /** Already translated. */
  title: string;
  list: UseQueryResult<Row[]>;
  onChoose: (row: Row) => void;
}

/** Chooses one of the server's rows by its name. If the rows couldn't be loaded, the field offers to try again. */
export function LoadedSelectField<Row extends { name: string }>({
  title,
  list,
  onChoose,
  ...field
}: LoadedSelectFieldProps<Row>) {
  const { t } = useTranslation();
  if (list.isPending) return <Loading small style={{ flex: 0, height: 48, marginTop: 16 }} />;
  if (!list.data) return <RetryRow text={`${title}: ${t(list.error.message)}`} onRetry={() => void list.refetch()} />;
  const rows = list.data;
  return (
    <SelectField
      {...field}
      selectorTitle={title}
      items={rows.map(({ name }) => name)}
      handleSelect={(_, index) => onChoose(rows[index])}
    />
  );
}
