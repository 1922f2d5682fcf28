import type { ReactNode } from 'react';
import { act, render, screen } from '@testing-library/react';
import userEvent, { type UserEvent } from '@testing-library/user-event';
import { LanguageContext, t } from '@/core/translations/LanguageProvider';
import { testLanguage } from '@/testing/testLanguage';
import { toastStore } from '@/ui/toasts/toasts';
import { codeLifetime, codeRequestFailureText } from './codeRequest';
import { CountdownTimer } from '@/features/account/shared/CountdownTimer';
import { handleSms } from '@/features/account/shared/handleSms';
import { OtpInput } from './OtpInput';
import { useCodeFlow } from './useCodeFlow';

const wrapper = ({ children }: { children: ReactNode }) => (
  <LanguageContext value={testLanguage}>{children}</LanguageContext>
);

const boxes = () => screen.getAllByRole<HTMLInputElement>('textbox');
const shown = () =>
  boxes()
    .map(({ value }) => value || '-')
    .join('');

test.each<[string, number, (user: UserEvent) => Promise<void>, string, number]>([
  ['a code typed without pause fills all boxes', 1, (user) => user.keyboard('123456'), '123456', 0],
  ['a whole code fills them wherever it is pasted', 3, (user) => user.paste('12-34 56'), '123456', 0],
  ['digits that do not fit are dropped', 4, (user) => user.paste('1234'), '---123', 6],
  ['Persian digits become Latin, letters nothing', 2, (user) => user.keyboard('xا۵'), '-5----', 3],
  ['backspace in an empty box goes back, and then deletes', 1, (user) => user.keyboard('12{Backspace}'), '12----', 2],
  [
    'a digit takes the place of the one before it',
    1,
    (user) => user.keyboard('12{Backspace}{Backspace}7'),
    '17----',
    3,
  ],
])('%s', async (_, box, enter, digits, focus) => {
  const setCode = jest.fn();
  render(<OtpInput setCode={setCode} noFocus />, { wrapper });
  const user = userEvent.setup();
  await user.click(boxes()[box - 1]);
  await enter(user);
  expect(shown()).toBe(digits);
  expect(setCode).toHaveBeenLastCalledWith(digits.replaceAll('-', ''));
  expect(boxes().indexOf(document.activeElement as HTMLInputElement) + 1).toBe(focus);
});

test('a message gives its code only from a line without any other number', () => {
  const found = (sms?: string) => {
    let code = '';
    handleSms({ sms }, (value) => (code = value));
    return code;
  };
  expect(found('Dear user,\nyour code is 123456.\nhash')).toBe('123456');
  expect(found('*123456*\n12/123456\n1234567\ncode: 654321')).toBe('654321');
  expect(found('123456 of 2')).toBe('');
  expect(found()).toBe('');
});

test('a request that came too soon tells the minutes to wait, rounded up', () => {
  const minutes = (message?: string) => /: (\d+) /.exec(codeRequestFailureText({ success: false, message }))?.[1];
  expect(['60', '61', '121'].map((seconds) => minutes(`WAIT_NEW_OTP_${seconds}`))).toEqual(['1', '2', '3']);
  expect(['WAIT_NEW_OTP_x', 'WAIT_NEW_OTP_'].map((message) => codeRequestFailureText({ message }))).toEqual(['', '']);
  expect(codeRequestFailureText(undefined)).toBe(t('problem'));
});

test('a code without a time counts for two minutes, one of no minutes only where another may be asked for at once', () => {
  expect([undefined, 'x', 0, 70 / 60].map((minutes) => codeLifetime(minutes))).toEqual([120, 120, 120, 70]);
  expect([undefined, 'x', 0].map((minutes) => codeLifetime(minutes, true))).toEqual([120, 120, 0]);
});

describe('with a clock of its own', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  test('a countdown follows the clock, reads mm:ss, and ends once', () => {
    const end = jest.fn();
    const { rerender } = render(<CountdownTimer seconds={6000} startTime={Date.now()} callback={() => end()} />);
    expect(screen.getByRole('timer').textContent).toBe('100:00');
    jest.setSystemTime(Date.now() + 40_000);
    act(() => jest.advanceTimersByTime(1000));
    expect(screen.getByRole('timer').textContent).toBe('99:19');

    rerender(<CountdownTimer seconds={120} startTime={Date.now() - 150_000} callback={() => end()} />);
    rerender(<CountdownTimer seconds={120} startTime={Date.now() - 150_000} callback={() => end()} showOnlySeconds />);
    expect(screen.getByRole('timer').textContent).toBe('0');
    expect(end).toHaveBeenCalledTimes(1);
  });
});

describe('the flow of a code screen', () => {
  const send = (validInMinute?: number) => async () => ({
    success: true,
    data: { verificationId: 'second', validInMinute: validInMinute as number },
  });

  function Screen({ verify, emptiesBoxes }: Pick<Parameters<typeof useCodeFlow>[0], 'verify' | 'emptiesBoxes'>) {
    const flow = useCodeFlow({ verificationId: 'first', duration: 5, verify, emptiesBoxes });
    return (
      <>
        <OtpInput key={flow.boxesKey} setCode={flow.setCode} />
        <button disabled={!flow.canSubmit} onClick={() => void flow.submit()}>
          enter
        </button>
        <button onClick={() => void flow.request(send())}>resend</button>
        <output>{flow.countdown.seconds}</output>
      </>
    );
  }

  test('six digits are tried once, a double press sends once, and a refused code can be tried again', async () => {
    let answer: (isAccepted: boolean) => void = jest.fn();
    const verify = jest.fn(() => new Promise<boolean>((resolve) => (answer = resolve)));
    render(<Screen verify={verify} />, { wrapper });
    const user = userEvent.setup();
    await user.click(boxes()[0]);
    await user.keyboard('123456');
    expect(verify.mock.calls).toEqual([['123456', 'first']]);
    await act(async () => answer(false));
    await user.dblClick(screen.getByText('enter'));
    expect(verify).toHaveBeenCalledTimes(2);
    expect(shown()).toBe('123456');
  });

  test('a refused code leaves empty boxes in a sheet, a failure is told, and a new code restarts the countdown', async () => {
    const verify = jest.fn(async () => Promise.reject(new Error('lost')));
    render(<Screen verify={verify} emptiesBoxes />, { wrapper });
    const user = userEvent.setup();
    await user.click(boxes()[0]);
    await user.keyboard('123456');
    expect(verify).toHaveBeenCalledTimes(1);
    expect(shown()).toBe('------');
    expect(toastStore.messages.at(-1)?.message).toBe(t('problem'));
    expect(screen.getByRole('status').textContent).toBe('300');
    await user.click(screen.getByText('resend'));
    expect(screen.getByRole('status').textContent).toBe('120');
    await user.click(boxes()[0]);
    await user.keyboard('654321');
    expect(verify).toHaveBeenLastCalledWith('654321', 'second');
  });
});
