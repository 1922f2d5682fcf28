import { createHash } from 'node:crypto';
import { getTranslationFile, type TranslationTable } from '@/app/translations/tables';
import { BareReply, open, type Route } from './router';
import { backendSettings } from './settings';

let builtIn = getTranslationFile;

export function replaceTables(tables: typeof getTranslationFile) {
  builtIn = tables;
}

const tableOf = (language: string): TranslationTable => ({
  ...builtIn(language),
  ...backendSettings.texts[language],
});

/** Changes with every text, so that the app asks for its table again. */
export const translationVersion = () =>
  createHash('sha256')
    .update(JSON.stringify([tableOf('fa'), tableOf('en')]))
    .digest('hex')
    .slice(0, 12);

export const translationRoutes: Route[] = [
  open.get('/translation/:language', ({ params }) => new BareReply(tableOf(params.language))),
];
