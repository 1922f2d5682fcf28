import { makeAutoObservable } from 'mobx';

/** The order that moved money and whose answer is missing. Its dialog stands over the whole banking stack. */
class ObservableLostReply {
  isVisible = false;
  /** The number of the deposit where the money would be missing. It stays while the dialog fades. */
  source = '';

  constructor() {
    makeAutoObservable(this);
  }

  show = (source: string) => {
    this.source = source;
    this.isVisible = true;
  };

  close = () => {
    this.isVisible = false;
  };
}

export const lostReply = new ObservableLostReply();
