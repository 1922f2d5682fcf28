import { buildApp } from '@/testing/appBuild';
import { findChromium } from '@/testing/findChromium';

/** Runs once before the workers, which inherit these settings. */
export default async function prepare() {
  process.env.PELORA_CHROMIUM = await findChromium();
  process.env.PELORA_JOURNEY_BUILD = await buildApp();
}
