import { makeAutoObservable } from 'mobx';

/** The order that moved money and whose answer is missing. Its dialog stands over the whole banking stack. */
class ObservableLostReply {
  /** The number of the deposit where the money would be missing; empty when nothing is lost. */
  source = '';

  constructor() {
    makeAutoObservable(this);
  }

  show = (source: string) => {
    this.source = source;
  };

  close = () => {
    this.source = '';
  };
}

export const lostReply = new ObservableLostReply();
