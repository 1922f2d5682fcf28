import { t } from '@/core/translations/LanguageProvider';

/** "1 picture", "3 pictures". */
export const pictureCount = (count: number): string => `${count} ${t(count === 1 ? 'image' : 'images').toLowerCase()}`;
