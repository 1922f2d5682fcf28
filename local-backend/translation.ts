import { createHash } from 'node:crypto';
import { getTranslationFile, type TranslationTable } from '@/core/texts/tables';
import { BareReply, open, type AnyRoute } from './server/router';
import { backendSettings } from './server/settings';

let builtIn = getTranslationFile;

export function replaceTables(tables: typeof getTranslationFile) {
  builtIn = tables;
}

const tableOf = (language: string): TranslationTable => ({
  ...builtIn(language),
  ...backendSettings().texts[language],
});

/** Changes with every text, so that the app asks for its table again. */
export const translationVersion = () =>
  createHash('sha256')
    .update(JSON.stringify([tableOf('fa'), tableOf('en')]))
    .digest('hex')
    .slice(0, 12);

export const translationRoutes: AnyRoute[] = [
  open.get('/translation/:language', ({ params }) => new BareReply(tableOf(params.language))),
];
