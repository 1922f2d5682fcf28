import { xchacha20poly1305 } from '@noble/ciphers/chacha.js';
import { bytesToHex, bytesToUtf8, concatBytes, hexToBytes, utf8ToBytes } from '@noble/ciphers/utils.js';
import { readCipherKey, writeCipherKey } from '@/core/platform/cipherKeyStore';
import { randomBytes } from '@/core/platform/randomBytes';

const KEY_BYTES = 32;
const NONCE_BYTES = 24;

const isKey = (text: string) => /^[\da-f]{64}$/i.test(text);

/** All stores read their records at the start: the key stays in memory until the last one has done so. */
let isKept = true;
let keptKey = '';
let keystoreFailure: unknown;

/**
 * The cipher key, random and made once on the device. A keystore that fails to answer is not asked again in
 * this run: records that could not be read must not be overwritten by a key that turns up later.
 */
function getCipherKey(): string {
  if (keptKey) return keptKey;
  if (keystoreFailure) throw keystoreFailure;
  try {
    let key = readCipherKey();
    // A damaged key can't encipher anything, so a new one takes its place.
    if (key === null || !isKey(key)) {
      key = bytesToHex(randomBytes(KEY_BYTES));
      writeCipherKey(key);
    }
    if (isKept) keptKey = key;
    return key;
  } catch (error) {
    keystoreFailure = error ?? new Error('The keystore did not answer');
    throw keystoreFailure;
  }
}

function forgetCipherKey(): void {
  isKept = false;
  keptKey = '';
}

function encipher(text: string, key: string): string {
  const nonce = randomBytes(NONCE_BYTES);
  return bytesToHex(concatBytes(nonce, xchacha20poly1305(hexToBytes(key), nonce).encrypt(utf8ToBytes(text))));
}

/** The text that `encipher` was given with the same key; empty when it cannot be deciphered. */
function decipher(text: string, key: string): string {
  try {
    const bytes = hexToBytes(text);
    const cipher = xchacha20poly1305(hexToBytes(key), bytes.subarray(0, NONCE_BYTES));
    return bytesToUtf8(cipher.decrypt(bytes.subarray(NONCE_BYTES)));
  } catch {
    return '';
  }
}

export { decipher as de, encipher as en, forgetCipherKey as clearGSKCache, getCipherKey as gsk };
