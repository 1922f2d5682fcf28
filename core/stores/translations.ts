import { makeAutoObservable, observableRef } from 'mobx';
import { persistStore } from '@/core/persistence/persistStore';
import { createTranslationStorage, storageInfo, translationStorage } from '@/core/persistence/storage';
import type { TranslationTable } from '@/core/texts/tables';

/** The interface's text tables as the server last sent them. */
export class ObservableTranslationStore {
  translationsEn: TranslationTable = {};
  translationsFa: TranslationTable = {};
  translationVersion = '';

  private readonly restored: Promise<void>;

  constructor() {
    makeAutoObservable<this, 'restored'>(this, {
      restored: false,
      translationsEn: observableRef,
      translationsFa: observableRef,
    });
    this.restored = persistStore<ObservableTranslationStore>(this, {
      name: 'translationStore',
      properties: ['translationsEn', 'translationsFa', 'translationVersion'],
      storage: createTranslationStorage(),
    });
  }

  /** Empty until a table has been fetched: the built-in texts stand in for each that is missing. */
  getTranslations(language: string): TranslationTable {
    return language === 'fa' ? this.translationsFa : this.translationsEn;
  }
  hasTranslations(language: string): boolean {
    return Object.keys(this.getTranslations(language)).length > 0;
  }
  setTranslations(language: string, table: TranslationTable) {
    if (language === 'en') this.translationsEn = table;
    if (language === 'fa') this.translationsFa = table;
  }
  getTranslationVersion(): string {
    return this.translationVersion || '';
  }
  /** The tables of other languages belong to an older version: they are fetched again when they are needed. */
  setTranslationVersion(version: string | number, language?: string) {
    this.translationVersion = String(version);
    if (language === 'fa') this.translationsEn = {};
    if (language === 'en') this.translationsFa = {};
  }
  /** Resolves once the persisted record has been read. */
  getStoredData(): Promise<void> {
    return this.restored;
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
