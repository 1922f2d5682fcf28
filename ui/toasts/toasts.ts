import { makeAutoObservable, observableRef } from 'mobx';
import { userAccountStore } from '@/core/stores/userAccount';
import { t } from '@/core/translations/LanguageProvider';

export type ToastType = 'success' | 'alert' | 'info';

export interface ToastMessage {
  /** Already translated. */
  message: string;
  type: ToastType;
}

/** The same text may be told again, with a time of its own, so toasts need an id. */
export interface PostedToast extends ToastMessage {
  id: number;
}

let lastId = 0;
/** How many tries are on their way. */
let tries = 0;
/** Take the errors away that belong to no try, such as "enter a name", which is told before anything is sent. */
let looseErrors: (() => void)[] = [];

/** Whoever presses something so soon after an error hasn't read it yet. */
const UNREAD_MS = 700;

/** The toasts on the screen, oldest first. */
export class ObservableToastStore {
  messages: readonly PostedToast[] = [];

  constructor() {
    makeAutoObservable(this, { messages: observableRef });
  }

  /** What is told again takes the place of the same words, and its time begins anew. */
  updateMessages(message: string, type: ToastType) {
    const others = this.messages.filter((toast) => toast.message !== message || toast.type !== type);
    this.messages = [...others, { message, type, id: ++lastId }];
  }

  removeToast(id: number) {
    this.messages = this.messages.filter((toast) => toast.id !== id);
  }

  removeMessage(message: string) {
    if (this.messages.some((toast) => toast.message === message))
      this.messages = this.messages.filter((toast) => toast.message !== message);
  }
}

export const toastStore = new ObservableToastStore();

function removeLooseErrors(): void {
  for (const remove of looseErrors.splice(0)) remove();
}

/** Has an error taken away when the user tries something again. The result forgets it, if it is gone before. */
export function untilNextTry(remove: () => void): () => void {
  looseErrors.push(remove);
  return () => {
    looseErrors = looseErrors.filter((one) => one !== remove);
  };
}

/** What a press does, after it has taken away the errors that belong to no try: the user answers them by it. */
export const newTry = <Given extends unknown[]>(press: ((...given: Given) => void) | undefined) =>
  press &&
  ((...given: Given) => {
    removeLooseErrors();
    press(...given);
  });

/**
 * Notes the errors that are shown from now on. Call the result when the try is over: it gives a function that removes
 * them, for the next try, as old errors would cover its success. Whatever else is pressed takes them away too.
 */
export function noteErrors(): () => () => void {
  removeLooseErrors();
  tries += 1;
  const before = lastId;
  return () => {
    tries -= 1;
    const told = toastStore.messages.filter(({ id, type }) => id > before && type === 'alert');
    const remove = () => told.forEach(({ id }) => toastStore.removeToast(id));
    const toldAt = Date.now();
    if (told.length) untilNextTry(() => Date.now() - toldAt > UNREAD_MS && remove());
    return remove;
  };
}

/** Tells the user that something worked. */
export function ToastIt(message: string): void {
  toastStore.updateMessages(message, 'success');
}

/**
 * Tells the user that something failed or must be done first, until the next try. What happens by itself, and no try
 * answers, is told by `updateMessages`.
 */
export function ToastItAlert(message: string): void {
  // What fails because the session has ended can't be tried again: the gate tells why.
  if (userAccountStore.hasSessionExpired) return;
  toastStore.updateMessages(message, 'alert');
  const id = lastId;
  if (tries === 0) untilNextTry(() => toastStore.removeToast(id));
}

/** Thrown by data hooks when the server's reply has no message. */
const genericMessages = new Set([
  'Failed to create invoice',
  'Failed to void invoice',
  'Failed to remove invoice',
  'Failed to update invoice',
  'Failed to create item',
  'Failed to update item',
  'Failed to delete item',
  'Failed to create client',
  'Failed to update client',
  'Failed to delete client',
  'Failed to create payment link',
  'Failed to update payment link',
  'Failed to toggle payment link status',
]);

/** Posts one toast for a failed change: the server's message where there is one, else the fallback's text. */
export function toastMutationCatchError(
  error: unknown,
  post: (message: string) => void,
  translate: typeof t,
  fallbackKey: string,
): void {
  const message = error && typeof error === 'object' && 'message' in error ? error.message : undefined;
  const isUseful = typeof message === 'string' && message !== '' && !genericMessages.has(message);
  post(translate(isUseful ? message : fallbackKey));
}
