import { useContext } from 'react';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { AuthContext } from '@/session/AuthContext';
import { TextButton } from '@/ui/buttons/TextButton';
import { Palette } from '@/ui/look/Palette';

/** Goes on into the app with what has been saved so far. */
export function LaterButton() {
  const { t } = useTranslation();
  const { setIsLoggedIn } = useContext(AuthContext);
  return (
    <TextButton
      title={t('LATER')}
      onPress={() => setIsLoggedIn(true)}
      titleStyle={{ fontSize: 14, fontWeight: '700', color: Palette.neutralDarkest }}
    />
  );
}
