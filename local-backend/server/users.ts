import { randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';
import { settings as appSettings } from '@/core/settings';
import type { UserProfile } from '@/core/stores/types';
import { members } from './businesses';
import { now } from './clock';
import { loyaltyBalance } from './loyalty';
import { collection, newId, type Kept } from './records';
import { sessions } from './sessions';

export interface User {
  _id: string;
  firstname: string;
  lastname: string;
  email: string;
  /** "0" and ten digits; empty when there is none. */
  mobile: string;
  mobileVerifiedAt?: number;
  nationalId: string;
  gender?: 'MALE' | 'FEMALE';
  /** Empty until the user chose one. */
  lang: 'fa' | 'en' | '';
  theme?: 'dark' | 'light';
  referralCode: string;
  /** The user whose invitation brought this one. */
  invitedBy?: string;
  createDate: number;
  passwordHash?: string;
  /** The path of the picture on this server. */
  avatar: string;
  lastActiveBusinessId?: string;
}

export const users = collection<User>('users');

/** Accounts made without an e-mail get an address that nobody reads. */
const placeholderEmail = () => `${newId()}@${appSettings.placeholderEmailDomain}`;

export function addUser(facts: Partial<User>): Kept<User> {
  return users.put({
    _id: newId(),
    firstname: '',
    lastname: '',
    email: placeholderEmail(),
    mobile: '',
    nationalId: '',
    lang: '',
    referralCode: randomBytes(4).toString('hex').toUpperCase(),
    createDate: now(),
    avatar: '',
    ...facts,
  });
}

export function findUserByEmail(address: string): Kept<User> | undefined {
  const wanted = address.trim().toLowerCase();
  return users.find(({ email }) => email.toLowerCase() === wanted);
}

/** How to reach a user, for all who see what they do: another one's number would make them pass for that one. */
export const contactOf = ({ email, mobile, mobileVerifiedAt }: Kept<User>) => ({
  email,
  mobile: mobileVerifiedAt ? mobile : '',
});

export const fullnameOf = ({ firstname, lastname }: Kept<User>) => `${firstname} ${lastname}`.trim();

export function hashPassword(password: string): string {
  const salt = randomBytes(16).toString('hex');
  return `${salt}:${scryptSync(password, salt, 32).toString('hex')}`;
}

export function isPasswordOf({ passwordHash }: { passwordHash?: string }, password: string): boolean {
  const [salt, hash] = passwordHash?.split(':') ?? [];
  return Boolean(salt) && timingSafeEqual(Buffer.from(hash, 'hex'), scryptSync(password, salt, 32));
}

export function profileOf(user: Kept<User>): UserProfile {
  return {
    _id: user._id,
    firstname: user.firstname,
    lastname: user.lastname,
    fullname: fullnameOf(user),
    email: user.email,
    mobile: user.mobile,
    nationalId: user.nationalId,
    gender: user.gender,
    preferences: { lang: user.lang, langDir: user.lang && (user.lang === 'en' ? 'ltr' : 'rtl'), theme: user.theme },
    companies: members.filter(({ userId }) => userId === user._id).map(({ companyId, role }) => ({ companyId, role })),
    referralCode: user.referralCode,
    loyaltyPoint: loyaltyBalance(user._id),
    mobileVerifiedAt: user.mobileVerifiedAt,
    createDate: user.createDate,
    activeDevices: sessions
      .filter(({ userId }) => userId === user._id)
      // A device's session from before its last sign-in may be left.
      .filter(({ deviceId }, place, all) => all.findLastIndex((one) => one.deviceId === deviceId) === place)
      .map(({ deviceId, deviceBrand, deviceModel, lastActiveTime }) => ({
        deviceId,
        deviceBrand,
        deviceModel,
        lastActiveTime,
      })),
  };
}
