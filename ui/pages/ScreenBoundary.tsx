import { Component, useContext, useEffect, useState, type ReactNode } from 'react';
import { NavigationContext } from '@react-navigation/native';
import { logCrashLine } from '@/core/telemetry';
import { t } from '@/core/translations/LanguageProvider';
import { noteUnsavedWork } from '@/core/unsavedWork';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { HeaderNoTab } from './frames/HeaderNoTab';
import { ScreenFrame } from './frames/ScreenFrame';
import { NotShown } from './NotShown';

/** From here the user can go back, to a form that isn't saved yet for example. */
function FailedScreen({ error }: { error: unknown }) {
  const navigation = useContext(NavigationContext);
  // What failed is still there while this is drawn for the first time, and gone when the effect runs.
  const [keepInput] = useState(noteUnsavedWork);
  useEffect(() => {
    void keepInput().then((isSafe) => !isSafe && ToastItAlert(t('INPUT_NOT_KEPT')));
  }, [keepInput]);
  return (
    <ScreenFrame>
      {navigation?.canGoBack() ? <HeaderNoTab navigation={navigation} /> : null}
      <NotShown error={error} />
    </ScreenFrame>
  );
}

/** Keeps a failure in one screen (code that a weak connection did not bring, say) from taking the whole app away. */
export class ScreenBoundary extends Component<{ children: ReactNode }, { failure?: { error: unknown } }> {
  override state: { failure?: { error: unknown } } = {};

  static getDerivedStateFromError(error: unknown) {
    return { failure: { error } };
  }

  override componentDidCatch(error: Error) {
    logCrashLine(error.message);
  }

  override render() {
    const { failure } = this.state;
    return failure ? <FailedScreen error={failure.error} /> : this.props.children;
  }
}
