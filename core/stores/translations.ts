import { makeAutoObservable, observableRef } from 'mobx';
import { persistStore } from '@/core/persistence/persistStore';
import { createTranslationStorage, storageInfo, translationStorage } from '@/core/persistence/storage';
import type { TranslationTable } from '@/core/texts/tables';

/** The interface's text tables as the server last sent them. */
export class ObservableTranslationStore {
  translationsEn: TranslationTable = {};
  translationsFa: TranslationTable = {};
  translationVersion = '';

  constructor() {
    makeAutoObservable(this, { translationsEn: observableRef, translationsFa: observableRef });
    void persistStore<ObservableTranslationStore>(this, {
      name: 'translationStore',
      properties: ['translationsEn', 'translationsFa', 'translationVersion'],
      storage: createTranslationStorage(),
    });
  }

  /** Empty until a table has been fetched: the built-in texts stand in for each that is missing. */
  getTranslations(language: string): TranslationTable {
    return language === 'fa' ? this.translationsFa : this.translationsEn;
  }
  setTranslations(language: string, table: TranslationTable) {
    if (language === 'en') this.translationsEn = table;
    if (language === 'fa') this.translationsFa = table;
  }
  getTranslationVersion(): string {
    return this.translationVersion || '';
  }
  setTranslationVersion(version: string | number) {
    this.translationVersion = String(version);
  }
  clearTranslations() {
    this.translationsEn = {};
    this.translationsFa = {};
    this.translationVersion = '';
  }
  getStorageInfo() {
    return {
      ...storageInfo(translationStorage),
      enKeys: Object.keys(this.translationsEn).length,
      faKeys: Object.keys(this.translationsFa).length,
      version: this.translationVersion,
    };
  }
}

export const translationStore = new ObservableTranslationStore();
