/*
 * Holds the form, the open tab and each tab's refusal, and passes what was entered to `useLogin`.
 * A press on the main button runs `submit`, which picks the request by tab; for the two code tabs
 * the answer is stored as that tab's refusal and shown under its field. Google runs beside this
 * with a busy state of its own, and each of the two ways is blocked while the other is under way.
 * Focus in a field makes the header small.
 */
import { useRef, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { LayoutAnimation, StyleSheet, View } from 'react-native';
import { BuildFlags } from '@/core/buildFlags';
import { useAfterPress } from '@/core/platform/window/afterPress';
import { preferencesStore } from '@/core/stores/preferences';
import { userAccountStore } from '@/core/stores/userAccount';
import { useAdTraceScreenTracking } from '@/core/telemetry';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { isEmail, isMobile, isMobileStart, readableEmail } from '@/features/account/shared/contact';
import { MobileField } from '@/features/account/shared/MobileField';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { AppText } from '@/ui/text/AppText';
import { Loading } from '@/ui/waiting/Loading';
import { useBusy } from '@/ui/waiting/useBusy';
import { ConsentLine } from './ConsentLine';
import { GoogleSignInButton } from './GoogleSignInButton';
import { LoginHeader } from './LoginHeader';
import { LoginTabs } from './LoginTabs';
import { SignInFrame } from './SignInFrame';
import { noRefusal, useLogin, type CodeRefusal } from './useLogin';

/**
 * Also the key under which `errors` and `canSubmit` look up what belongs to a tab.
 */
type Tab = 'mobile' | 'email' | 'password';

/**
 * A function, so that the stored e-mail is read when the screen opens and not when the module
 * loads. The two e-mail fields are kept apart: typing in one tab leaves the other as it was.
 */
const newForm = () => ({
  /** Ten digits, behind "+98". */
  mobile: '',
  email: readableEmail(userAccountStore.email),
  passwordEmail: '',
  password: '',
});

/**
 * Works out the answer for all three tabs and picks one. A password need only not be empty;
 * whether it is right is for the server to say.
 */
const canSubmit = (tab: Tab, form: ReturnType<typeof newForm>): boolean =>
  ({
    mobile: isMobile(form.mobile),
    email: isEmail(form.email),
    password: isEmail(form.passwordEmail) && form.password !== '',
  })[tab];

/** Where every sign-in starts: by a code to the mobile or the e-mail, by password, or with Google. */
export default observer(function LoginScreen() {
  const { t } = useTranslation();
  const [tab, setTab] = useState<Tab>('mobile');
  const [form, setForm] = useState(newForm);
  // One refusal for each tab, so a message about the number doesn't turn up under the e-mail, and
  // is still there on the way back.
  const [errors, setErrors] = useState({ mobile: noRefusal, email: noRefusal, password: noRefusal });
  const [isTyping, setIsTyping] = useState(false);
  const login = useLogin();
  // Two busy states, because they look different: this one turns the button into a loader, while
  // Google's covers the whole screen.
  const request = useBusy();
  const google = useBusy();
  // Expo fills in `EXPO_PUBLIC_` variables where they are written out in full like this; a name
  // put together at run time wouldn't be found.
  useAdTraceScreenTracking(process.env.EXPO_PUBLIC_LOGIN_SCREEN_TOKEN ?? '');

  // Merges into the latest form rather than the rendered one, so that two changes in a row don't
  // undo each other.
  const change = (values: Partial<typeof form>) => setForm((current) => ({ ...current, ...values }));
  // `tab` is the one of the render in which `submit` was called, so a late answer is stored with
  // the tab that asked.
  const refuse = (refusal: CodeRefusal) => setErrors((current) => ({ ...current, [tab]: refusal }));
  // Replaces the whole refusal, `mustWait` included, so that a wait ends as soon as the field is
  // focused again or the number edited.
  const setError = (text: string) => refuse({ text, mustWait: false });
  const changeMobile = (mobile: string) => {
    change({ mobile });
    // While typing, an empty field gets no message; leaving it empty does, through `onBlur`.
    setError(mobile && !isMobile(mobile) ? t('ENTER_VALID_MOBILE_NUMBER') : '');
  };

  // A ref, because the callback below may run after further focus events. Going from the e-mail to
  // the password gives a blur and then a focus; a callback that runs after both reads true, and
  // the header stays small.
  const hasFocus = useRef(false);
  const afterPress = useAfterPress();
  const focus = (isFocused: boolean) => {
    hasFocus.current = isFocused;
    afterPress(() => {
      // Applies to the next change of layout, so it has to come before the state is set.
      LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
      setIsTyping(hasFocus.current);
    });
  };
  const openTab = (next: Tab) => {
    // The focused field goes away with its tab and may not report a blur, which would leave the
    // header small.
    focus(false);
    setTab(next);
  };
  const focusing = {
    onFocus: () => {
      focus(true);
      setError('');
    },
    onBlur: () => {
      focus(false);
      // The password tab is left out, since its fields draw no error text.
      if (tab !== 'password' && !canSubmit(tab, form)) {
        setError(tab === 'mobile' ? t('ENTER_VALID_MOBILE_NUMBER') : t('ENTER_VALID_EMAIL'));
      }
    },
  };

  // What has failed can be tried again at once.
  const isReady = canSubmit(tab, form) && !errors[tab].mustWait;
  // One way in at a time: on the same device, the second session would end the first.
  const submit = () => {
    // The keyboard's submit key calls this too, so the check can't be left to the button's
    // inactive look.
    if (!isReady || google.isBusy) return;
    void request.run(async () => {
      // Takes the old message away before the new answer is awaited.
      setError('');
      // An accepted request comes through `refuse` as well, as the answer is stored whatever it
      // is. The password branch stores nothing.
      if (tab === 'mobile') refuse(await login.requestMobileCode(form.mobile));
      else if (tab === 'email') refuse(await login.requestEmailCode(form.email));
      else await login.enterWithPassword(form.passwordEmail, form.password);
    });
  };
  // Abroad, "+98" looks like something to change.
  const isUnsureOfMobile = tab === 'mobile' && !BuildFlags.isPersianVersion && form.mobile === '';
  // Shared by both e-mail fields. `as const` keeps the literal types, without which `keyboardType`
  // would be a plain string and not fit the prop.
  const emailField = { placeholder: t('YOUR_EMAIL'), keyboardType: 'email-address', autoCapitalize: 'none' } as const;

  // The loader comes after the frame so that it lies on top of it. While a request runs, the
  // button shows that it is loading and not that it is inactive, even if the form is edited
  // meanwhile.
  return (
    <>
      <SignInFrame
        header={<LoginHeader isCompact={isTyping} />}
        footer={
          <>
            <PrimaryButton
              title={tab === 'password' ? t('ENTER') : t('REQUEST_OTP')}
              onPress={submit}
              deactive={!isReady && !request.isBusy}
              isLoading={request.isBusy}
            />
            <ConsentLine />
          </>
        }
      >
        <GoogleSignInButton
          onPress={() => {
            if (!request.isBusy) void google.run(login.enterWithGoogle);
          }}
        />
        <View style={{ height: StyleSheet.hairlineWidth, backgroundColor: preferencesStore.NEWCOLORS.border }} />
        <LoginTabs
          activeTab={tab}
          onTabChange={openTab}
          // Keeps the tab until the answer comes, which belongs to it.
          isLocked={request.isBusy}
          tabs={[
            { id: 'mobile', label: t('mobileNumber') },
            { id: 'email', label: t('EMAIL') },
            { id: 'password', label: t('PASSWORD') },
          ]}
        />
        {tab === 'mobile' ? (
          <MobileField
            {...focusing}
            label={t('mobileNumber')}
            value={form.mobile}
            onChange={changeMobile}
            onSubmitEditing={submit}
            hasError={errors.mobile.text !== ''}
            errorText={errors.mobile.text}
          />
        ) : null}
        {isUnsureOfMobile ? (
          <AppText style={{ textAlign: 'center', fontSize: 12 }}>{t('ONLY_IRANIAN_MOBILE')}</AppText>
        ) : null}
        {tab === 'mobile' && (isUnsureOfMobile || !isMobileStart(form.mobile)) ? (
          <TextButton
            title={t('USE_EMAIL_INSTEAD')}
            titleStyle={{ fontSize: 14, fontWeight: '700', textDecorationLine: 'underline' }}
            onPress={() => openTab('email')}
          />
        ) : null}
        {tab === 'email' ? (
          <FloatingLabelInput
            {...focusing}
            {...emailField}
            required
            selectTextOnFocus
            autoComplete="email"
            value={form.email}
            onChangeText={(email) => change({ email })}
            onSubmitEditing={submit}
            hasError={errors.email.text !== ''}
            errorText={errors.email.text}
            containerStyle={{ marginTop: 8 }}
          />
        ) : null}
        {tab === 'password' ? (
          <>
            <FloatingLabelInput
              {...focusing}
              {...emailField}
              required
              selectTextOnFocus
              autoComplete="username"
              value={form.passwordEmail}
              onChangeText={(passwordEmail) => change({ passwordEmail })}
              containerStyle={{ marginTop: 8 }}
            />
            <FloatingLabelInput
              {...focusing}
              placeholder={t('PASSWORD')}
              required
              secureTextEntry
              autoCapitalize="none"
              autoComplete="current-password"
              value={form.password}
              onChangeText={(password) => change({ password })}
              onSubmitEditing={submit}
              containerStyle={{ marginTop: 0 }}
            />
          </>
        ) : null}
      </SignInFrame>
      {google.isBusy ? (
        <Loading style={[StyleSheet.absoluteFill, { backgroundColor: preferencesStore.NEWCOLORS.overlay }]} />
      ) : null}
    </>
  );
});
