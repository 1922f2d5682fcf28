import { useState } from 'react';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { TextButton } from '@/ui/buttons/TextButton';

const SHOWN = 3;

/** For rows within a card, of which there may be a hundred: the first ones, and a button that shows the others too. */
export function useFirstRows<Row>(rows: readonly Row[]) {
  const { t } = useTranslation();
  const [isWhole, setIsWhole] = useState(false);
  const hidden = isWhole ? 0 : Math.max(0, rows.length - SHOWN);
  return {
    firstRows: rows.slice(0, rows.length - hidden),
    more: hidden ? <TextButton title={`${t('SHOW_MORE')} (${hidden})`} onPress={() => setIsWhole(true)} /> : null,
  };
}
