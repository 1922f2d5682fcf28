import { makeAutoObservable, observableRef } from 'mobx';
import { persistStore } from '@/core/persistence/persistStore';
import { createTranslationStorage, storageInfo, translationStorage } from '@/core/persistence/storage';
import { getTranslationFile, type TranslationTable } from '@/core/texts/tables';

const isEmpty = (table: TranslationTable) => Object.keys(table).length === 0;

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

  /** Never empty: the built-in table stands in for a table that was not fetched. */
  getTranslations(language: string): TranslationTable {
    const table = language === 'fa' ? this.translationsFa : this.translationsEn;
    return isEmpty(table) ? getTranslationFile(language) : table;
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
  async initializeTranslations(language: string): Promise<void> {
    await this.restored.catch(() => undefined);
    const stored = language === 'en' ? this.translationsEn : this.translationsFa;
    if (isEmpty(stored) && this.translationVersion) {
      this.setTranslations(language === 'en' ? 'en' : 'fa', getTranslationFile(language));
    }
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
