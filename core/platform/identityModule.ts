import { settings } from '@/core/settings';
import { openKeyValueStore } from './keyValueStore';

/*
 * The vendor's module with which people prove once who they are, and then sign in their own name. No build has it yet.
 * Where the configuration names a backend on the same machine, a service of that backend stands in for it, whose people
 * are all invented. Everywhere else each operation fails: it must never sign against a real bank.
 */

/** Who has proved their identity on this device. */
export interface IdentityUser {
  nationalCode: string;
  address?: string;
  postalCode?: string;
}

const storage = openKeyValueStore('pelora-identity-module');
/** The secret by which the service recognises this device's person. The people are invented, so it needs no cipher. */
const SECRET = 'secret';

async function ask(operation: string, body: object, configuration = settings.identityConfiguration) {
  const { service = '' } = JSON.parse(configuration) as { service?: string };
  if (!/^http:\/\/(localhost|127\.0\.0\.1)(:\d+)?\//.test(service))
    throw new Error('This build has no identity module');
  const response = await fetch(`${service}/${operation}`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(body),
  });
  if (response.status >= 500) throw new Error('The identity service failed');
  return (await response.json()) as { success?: boolean; [field: string]: unknown };
}

const secret = () => storage.get(SECRET) ?? '';

export const LumekoModule = {
  /** "true" or "false". */
  async isEnroll(_provider: string): Promise<string> {
    const { success } = await ask('person', { secret: secret() });
    return String(success === true);
  },

  /** Leads the user through the proof. Gives something truthy once it is done. */
  async enroll(
    _locale: string,
    configuration: string,
    _provider: string,
    _options: string,
    _reserved: null,
    _isNew: boolean,
    _isSilent: boolean,
  ): Promise<unknown> {
    const reply = await ask('enroll', {}, configuration);
    if (!reply.success) return undefined;
    storage.set(SECRET, String(reply.secret));
    return reply.success;
  },

  /** The JSON text of an `IdentityUser`. */
  async getUser(): Promise<string> {
    return JSON.stringify((await ask('person', { secret: secret() })).person);
  },

  /** The signed text has the national code behind its first ":". */
  async sign(text: string, _locale: string, _provider: string): Promise<{ signedTextWithNationalCode?: string }> {
    const { signedTextWithNationalCode } = await ask('sign', { secret: secret(), text });
    return { signedTextWithNationalCode } as { signedTextWithNationalCode?: string };
  },
};
