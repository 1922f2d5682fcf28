import { makeAutoObservable, observableRef } from 'mobx';
import { onChangeNews } from '@/core/request/changes';
import type { ApiEnvelope } from '@/core/request/apiRequest';
import type { ChangeName } from '@/core/request/openChanges';
import { whenSessionEnds } from '@/core/request/session';
import { t } from '@/core/translations/LanguageProvider';
import { toastStore } from '@/ui/toasts/toasts';

export interface News {
  change: ChangeName;
  /** Its answer, if it came by now. */
  reply: ApiEnvelope | undefined;
  /** Already translated. */
  message: string;
  /** Makes a question of it: whether to send this one, too. */
  next?: ChangeName;
  answer?: (isAgreed: boolean) => void;
}

let lastId = 0;

/**
 * What is told of changes that the user may have left behind, as no answer came. Each stays in a dialog over the whole app until it
 * is closed; the next one then follows.
 */
class ObservableChangeNews {
  /** The first one is shown. */
  private waiting: readonly (News & { id: number })[] = [];

  constructor() {
    makeAutoObservable<this, 'waiting'>(this, { waiting: observableRef });
  }

  get shown() {
    return this.waiting.at(0);
  }

  tell = (news: News) => {
    this.waiting = [...this.waiting, { ...news, id: ++lastId }];
  };

  close = () => {
    this.waiting = this.waiting.slice(1);
  };

  forget = () => {
    this.waiting = [];
  };
}

export const changeNews = new ObservableChangeNews();
whenSessionEnds(changeNews.forget);

onChangeNews({
  tell(change, reply) {
    if (change.rows) {
      let message = t('BANK_NOT_DONE');
      if (reply) message = t(reply.success ? 'BANK_DONE' : 'BANK_RESULT_UNKNOWN');
      changeNews.tell({ change, reply, message });
      return;
    }
    let message = t('DIDNT_GO_THROUGH');
    if (reply) message = t(reply.success ? 'WENT_THROUGH' : 'MAY_HAVE_BEEN_SAVED');
    toastStore.updateMessages(`${message} ${change.title}`, reply?.success ? 'success' : 'alert');
  },
  ask: (change, reply, next) =>
    new Promise((answer) => {
      const message = t(reply?.success ? 'EARLIER_DONE' : 'EARLIER_UNKNOWN');
      changeNews.tell({ change, reply, message, next, answer });
    }),
});
