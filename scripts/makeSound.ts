/** Writes the sound of the app's notifications: two soft notes. Run it with `npx tsx scripts/makeSound.ts`. */
import { mkdirSync, writeFileSync } from 'node:fs';

const RATE = 22_050;
const notes = [
  { start: 0, pitch: 659.26 },
  { start: 0.13, pitch: 987.77 },
];

const samples = Int16Array.from({ length: RATE * 0.8 }, (_, index) => {
  const level = notes.reduce((sum, { start, pitch }) => {
    const time = index / RATE - start;
    if (time < 0) return sum;
    const swell = Math.min(time / 0.006, 1) * Math.exp(-time * 8);
    return sum + swell * (Math.sin(2 * Math.PI * pitch * time) + 0.25 * Math.sin(4 * Math.PI * pitch * time));
  }, 0);
  return level * 12_000;
});

const header = Buffer.alloc(44);
header.write('RIFF', 0);
header.writeUInt32LE(36 + samples.byteLength, 4);
header.write('WAVEfmt ', 8);
header.writeUInt32LE(16, 16);
header.writeUInt16LE(1, 20);
header.writeUInt16LE(1, 22);
header.writeUInt32LE(RATE, 24);
header.writeUInt32LE(RATE * 2, 28);
header.writeUInt16LE(2, 32);
header.writeUInt16LE(16, 34);
header.write('data', 36);
header.writeUInt32LE(samples.byteLength, 40);

mkdirSync('assets/sounds', { recursive: true });
writeFileSync('assets/sounds/notification_sound.wav', Buffer.concat([header, Buffer.from(samples.buffer)]));
