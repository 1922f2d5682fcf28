import { useContext } from 'react';
import { AuthContext } from '@/app/session/AuthContext';
import { useTranslation } from '@/app/translations/LanguageProvider';
import { Palette } from '@/ui/Palette';
import { TextButton } from '@/ui/TextButton';

/** Goes on into the app with what has been saved so far. */
export function LaterButton() {
  const { t } = useTranslation();
  const { setIsLoggedIn } = useContext(AuthContext);
  return (
    <TextButton
      title={t('LATER')}
      onPress={() => setIsLoggedIn(true)}
      style={{ minWidth: 44 }}
      titleStyle={{ fontSize: 14, fontWeight: '700', color: Palette.neutralDarkest }}
    />
  );
}
