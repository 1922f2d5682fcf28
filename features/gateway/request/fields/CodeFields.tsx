/*
 * Lets the user pick a code in two steps, first a group and then a row within it. The city and
 * guild fields each hold the chosen group in their own state and use it to query the rows, while
 * the shared pair of lists draws both and reports to the form. Only the row's code leaves as a
 * value; a new group sends null.
 */
import { useState } from 'react';
import type { UseQueryResult } from '@tanstack/react-query';
import type { Place } from '@/api/gatewayRequests';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useCitiesOf, useProvinces } from '@/features/onboarding/shared/placeQueries';
import { LoadedSelectField } from '@/ui/lists/LoadedSelectField';
import { useGuildCategories, useGuildsOf } from './guildQueries';

interface CodeFieldsProps {
  /** Called with null when only the group is chosen, which isn't stored. */
  onChange: (code: string | null) => void;
}

/** The city, by way of its province. */
export function CityFields({ onChange }: CodeFieldsProps) {
  // Starts unset on each mount, so the cities stay hidden until a province is chosen, even if the
  // form already holds a city.
  const [province, setProvince] = useState<string>();
  const provinces = useProvinces();
  const cities = useCitiesOf(province);
  return (
    <TwoLists
      titles={['STATE', 'CITY']}
      lists={[provinces, cities]}
      group={province}
      onGroupChange={setProvince}
      onChange={onChange}
    />
  );
}

/** The guild, by way of its line of business. */
export function GuildFields({ onChange }: CodeFieldsProps) {
  const [category, setCategory] = useState<string>();
  const categories = useGuildCategories();
  // With no category yet this query is disabled, so nothing is fetched for it.
  const guilds = useGuildsOf(category);
  return (
    <TwoLists
      titles={['GUILD_CATEGORY', 'SUPPLEMENTARY_CODE']}
      lists={[categories, guilds]}
      group={category}
      onGroupChange={setCategory}
      onChange={onChange}
    />
  );
}

interface TwoListsProps extends CodeFieldsProps {
  titles: [groups: TextKey, rows: TextKey];
  lists: [groups: UseQueryResult<Place[]>, rows: UseQueryResult<Place[]>];
  group: string | undefined;
  onGroupChange: (code: string) => void;
}

function TwoLists({ titles, lists, group, onGroupChange, onChange }: TwoListsProps) {
  const { t } = useTranslation();
  // The second field is keyed by the group, so another group mounts a fresh one without the
  // earlier choice.
  return (
    <>
      <LoadedSelectField
        title={t(titles[0])}
        list={lists[0]}
        onChoose={({ code }) => {
          // Choosing the same group again keeps the choice below it.
          if (code === group) return;
          onGroupChange(code);
          // Clears the row chosen under the former group, which would otherwise stay in the form
          // beside a group it doesn't belong to.
          onChange(null);
        }}
      />
      {group ? (
        <LoadedSelectField key={group} title={t(titles[1])} list={lists[1]} onChoose={({ code }) => onChange(code)} />
      ) : null}
    </>
  );
}
