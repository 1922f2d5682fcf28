import { useState } from 'react';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';

/**
 * For fields with an "add" beside them. Whoever goes on takes a complete entry along; one that was only begun isn't
 * dropped, but shown what it lacks:
 *
 *     const { pointAt, errorOf } = useMissingField<'title' | 'value'>();
 *     <FloatingLabelInput {...errorOf('title')} onChangeText={(title) => { pointAt(); change({ title }); }} />
 */
export function useMissingField<Field extends string>(error: TextKey = 'COMPLETE_OR_EMPTY') {
  const { t } = useTranslation();
  const [missing, setMissing] = useState<Field>();
  return {
    /** Without a field it takes the error away. */
    pointAt: (field?: Field) => setMissing(field),
    errorOf: (field: Field) => field === missing && { hasError: true, errorText: t(error), isFocusedByParent: true },
  };
}
