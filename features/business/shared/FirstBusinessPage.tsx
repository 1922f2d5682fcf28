import { useNavigation } from '@react-navigation/native';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import { CreateBusinessForm } from './CreateBusinessForm';

/** Stands in for a screen that needs a business, while the user has none. */
export function FirstBusinessPage({ title }: { title: string }) {
  const navigation = useNavigation<AppNavigation>();
  return (
    <ScreenContainer navigation={navigation} title={title} style={{ padding: 0 }}>
      <CreateBusinessForm />
    </ScreenContainer>
  );
}
