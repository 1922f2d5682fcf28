import type { Catalog } from '@/api/catalogue';

/** Where a slide leads; empty when nowhere. `slide` is its picture's key. */
export const getSlideLink = ({ slideItems = [] }: Catalog, slide: string): string =>
  slideItems.find(({ imgSrc }) => imgSrc === slide)?.link ?? '';

/** The links with a slide's new one. */
export const withSlideLink = ({ slideItems = [] }: Catalog, slide: string, link: string) => [
  ...slideItems.filter(({ imgSrc }) => imgSrc !== slide),
  { imgSrc: slide, link },
];
