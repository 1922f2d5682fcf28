import { buildApp } from '@/testing/appBuild';
import { findChromium } from '@/testing/findChromium';

/** Once, before the workers start: they inherit what is set here. */
export default async function prepare() {
  process.env.PELORA_CHROMIUM = await findChromium();
  process.env.PELORA_JOURNEY_BUILD = await buildApp();
}
