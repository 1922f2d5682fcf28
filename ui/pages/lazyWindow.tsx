import { useEffect, useState } from 'react';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { NotShown } from './NotShown';
import { WaitingSign } from './WaitingScreen';
import { lazily, type Loader } from '@/ui/waiting/lazily';
import { BottomSheetModal } from '@/ui/dialogs/BottomSheetModal';

/** With a good network the window itself is there sooner. */
const SHEET_DELAY_MS = 300;

interface WaitingSheetProps {
  failure?: { error: unknown };
  onClose: () => void;
}

function WaitingSheet({ failure, onClose }: WaitingSheetProps) {
  const { t } = useTranslation();
  const [isDue, setIsDue] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsDue(true), SHEET_DELAY_MS);
    return () => clearTimeout(timer);
  }, []);
  return (
    <BottomSheetModal
      isModalVisible={isDue}
      onModalClose={onClose}
      hasCloseBtn
      label={t('LOADING')}
      style={{ padding: 16, paddingTop: 48 }}
    >
      {failure ? <NotShown error={failure.error} /> : <WaitingSign />}
    </BottomSheetModal>
  );
}

/**
 * A window whose code is loaded when it first opens. Until then a sheet says so, and can be closed by `close`; if the
 * code can't be had, the page below stays as it is.
 */
export const lazyWindow = <Props extends object>(load: Loader<Props>, close: (props: Props) => void) =>
  lazily(load, (props, failure) => <WaitingSheet failure={failure} onClose={() => close(props)} />);
