/*
 * Builds the whole sample world of the backend: accounts that can sign in, businesses with their
 * members, and what one main user sees of invitations, points and announcements. The password is
 * hashed once when the module loads, and every account shares that hash. `seed` adds the users
 * first, since the later steps look them up by their fixed ids, and then the businesses, whose ids
 * the memberships and invitations refer to. Dates are offsets from the current time, so the data
 * never grows old between runs.
 */
import type { Announcement } from '@/api/announcements';
import { settings as appSettings } from '@/core/settings';
import { announcements } from '@/local-backend/announcements';
import { payPrize } from '@/local-backend/bank/prizes';
import { referralCampaigns } from '@/local-backend/campaigns';
import { addBusiness, addMember } from '@/local-backend/server/businesses';
import { DAY, dayStart, now } from '@/local-backend/server/clock';
import { filePath } from '@/local-backend/server/files';
import { loyaltyEntries } from '@/local-backend/server/loyalty';
import { newId } from '@/local-backend/server/records';
import { addUser, hashPassword, users, type User } from '@/local-backend/server/users';
import { invitations } from '@/local-backend/staff';
import { addBank } from './bank';
import { addCoffeeShop } from './coffeeShop';
import { addExportShop } from './exportShop';
import { addGateways } from './gateway';
import { jalaliYear } from './jalaliYear';
import { addOnboardingRequests } from './onboarding';
import { addPeople } from './people';
import { addPicture } from './shop';

/** For the sample accounts of this backend only, which no other machine can reach. */
export const samplePassword = process.env.PELORA_SAMPLE_PASSWORD || 'Pelora.1405';
/** Made once: hashing takes longer than all the other sample data, and tests start anew often. */
const passwordHash = hashPassword(samplePassword);

/** Who can sign in, and what each account is there for. */
const sampleUsers: (Partial<User> & { _id: string; purpose: string })[] = [
  {
    _id: 'user-maryam',
    purpose: 'manager and owner of two businesses',
    firstname: 'مریم',
    lastname: 'احمدی',
    email: 'maryam@pelora.example',
    mobile: '09121234567',
    gender: 'FEMALE',
    nationalId: '0012345679',
    avatar: '/static/img/avatar-maryam.png',
  },
  {
    _id: 'user-reza',
    purpose: 'accountant in both',
    firstname: 'رضا',
    lastname: 'کریمی',
    email: 'reza@pelora.example',
    mobile: '09122345678',
    gender: 'MALE',
    theme: 'dark',
  },
  {
    _id: 'user-sara',
    purpose: 'seller in the coffee shop',
    firstname: 'سارا',
    lastname: 'محمدی',
    email: 'sara@pelora.example',
    mobile: '09123456789',
  },
  {
    _id: 'user-kaveh',
    purpose: 'seller in the coffee shop, known by his mobile number alone',
    firstname: 'کاوه',
    lastname: 'جلالی',
    mobile: '09127890123',
  },
  {
    _id: 'user-unnamed',
    purpose: 'seller in the coffee shop, who has neither a name nor an e-mail',
    mobile: '09128901234',
  },
  {
    _id: 'user-daniel',
    purpose: 'manager of the export business, in English',
    firstname: 'Daniel',
    lastname: 'Weber',
    email: 'daniel@pelora.example',
    mobile: '09124567890',
    lang: 'en',
  },
  {
    _id: 'user-ali',
    purpose: 'no business, two invitations',
    firstname: 'علی',
    lastname: 'رضایی',
    email: 'ali@pelora.example',
    mobile: '09125678901',
  },
  {
    _id: 'user-negar',
    purpose: 'no business, no invitation',
    firstname: 'نگار',
    lastname: 'صادقی',
    email: 'negar@pelora.example',
    mobile: '09126789012',
  },
  {
    _id: 'user-hossein',
    purpose: 'shares the mobile number with the next one; invitation code NOORI405',
    referralCode: 'NOORI405',
    firstname: 'حسین',
    lastname: 'نوری',
    email: 'hossein@pelora.example',
    mobile: '09351112233',
  },
  {
    _id: 'user-hossein-work',
    purpose: 'shares the mobile number with the one before',
    firstname: 'حسین',
    lastname: 'نوری (شرکت)',
    email: 'hossein.work@pelora.example',
    mobile: '09351112233',
  },
  {
    _id: 'user-mahsa',
    purpose: 'mobile number never verified, account two days old',
    firstname: 'مهسا',
    lastname: 'کاظمی',
    email: 'mahsa@pelora.example',
    createDate: -2 * DAY,
  },
  {
    _id: 'user-support',
    purpose: 'the support team, which joins the businesses that invite it',
    firstname: 'پشتیبانی',
    lastname: 'پلورا',
    email: appSettings.supportUserEmail,
  },
];

/**
 * What can be shown of the accounts without their other facts. A missing e-mail or mobile number
 * becomes an empty string, so readers needn't check for undefined.
 */
export const sampleSignIns = sampleUsers.map(({ email = '', mobile = '', purpose }) => ({ email, mobile, purpose }));

/**
 * The `!` only quiets the type checker. Ask for ids from `sampleUsers`, and only once `seed` has
 * added them.
 */
const userOf = (id: string) => users.get(id)!;

/** Fills the emptied collections with the sample data, its dates counted from today. */
export function seed() {
  // `createDate` in the list is an offset in milliseconds, not a date: -2 * DAY becomes two days
  // ago, and without one the account is 400 days old. `purpose` is left out of the stored user.
  // Language and theme stand before the facts and can be overridden by them; hash and date stand
  // after and can't. A mobile number counts as verified 390 days ago, so a younger account with a
  // number would be verified before it existed.
  for (const { purpose: _purpose, createDate = -400 * DAY, ...facts } of sampleUsers) {
    addUser({
      lang: 'fa',
      theme: 'light',
      ...facts,
      passwordHash,
      createDate: now() + createDate,
      ...(facts.mobile && { mobileVerifiedAt: now() - 390 * DAY }),
    });
  }
  // Read after the loop, because the users don't exist before it.
  const maryam = userOf('user-maryam');

  // The authors sign the records of the shop, although the memberships of three of them follow
  // only below. The former member gets no membership here, which is what makes her a former one.
  const coffee = addCoffeeShop(
    maryam,
    { _id: 'business-toranj', logo: filePath(addPicture('logo-toranj.png')) },
    { authors: ['user-maryam', 'user-reza', 'user-sara', 'user-kaveh'], formerMember: 'user-negar' },
  );
  // `addMember` puts a new row without looking for an earlier one, so each person should be named
  // once per business.
  addMember(coffee._id, 'user-reza', 'ACCOUNTANT');
  addMember(coffee._id, 'user-sara', 'SELLER');
  addMember(coffee._id, 'user-kaveh', 'SELLER');
  addMember(coffee._id, 'user-unnamed', 'SELLER');
  const exporter = addExportShop(
    maryam,
    { _id: 'business-export', logo: filePath(addPicture('logo-export.png')) },
    { authors: ['user-maryam', 'user-daniel'], formerMember: 'user-negar' },
  );
  addMember(exporter._id, 'user-reza', 'ACCOUNTANT');
  addMember(exporter._id, 'user-daniel', 'MANAGER');
  // Gives two owners a business without customers, items or documents, to show how the app starts
  // out.
  addEmptyBusiness('user-hossein-work', 'business-noori', 'تاسیسات نوری');
  addEmptyBusiness('user-mahsa', 'business-mahsa', 'آتلیه مهسا');
  // Maryam has two businesses; this settles which one counts as the last she worked in.
  users.put(maryam, { lastActiveBusinessId: coffee._id });
  addBank(passwordHash);
  addPeople();
  addOnboardingRequests();
  addGateways(passwordHash);

  // One invitation through each channel, so both ways of reaching the same user are covered.
  invite('user-ali', coffee._id, 'SMS', 'SELLER');
  invite('user-ali', 'business-export', 'EMAIL', 'VIEWER');
  // Put directly, because `invite` looks up a user and this address belongs to none of the sample
  // accounts.
  invitations.put({
    _id: newId(),
    companyId: coffee._id,
    creatorUserId: maryam._id,
    inviteChannel: 'EMAIL',
    email: 'accounting@office.example',
    role: 'ACCOUNTANT',
    status: 'PENDING',
    createDate: now() - 6 * DAY,
  });
  addPoints(maryam._id);
  addInvitations(maryam._id);
  announce(maryam._id);
}

/** Four have followed the user's invitation. Two of them hold a deposit, and for one of these the bank has paid. */
function addInvitations(userId: string) {
  // These users must have been added already; the loop only marks who invited them.
  for (const id of ['user-sara', 'user-negar', 'user-reza', 'user-hossein-work']) {
    users.put(userOf(id), { invitedBy: userId });
  }
  // The campaign ends 25 days from today, so it is still running whenever the data is made. Its id
  // goes straight into the prize below.
  const { _id: campaignId } = referralCampaigns.put({ _id: 'friends', endDate: dayStart(25) });
  payPrize('INVITER', campaignId, '1056789', userId, '110-813-1034567-1');
}

/**
 * `addBusiness` makes the owner the first manager, so no `addMember` call is needed. Of the
 * settings only the language is given; the rest are the usual ones.
 */
function addEmptyBusiness(ownerId: string, _id: string, name: string) {
  const accountingSetting = { financialYear: [jalaliYear()] };
  addBusiness(ownerId, { _id, name, accountingSetting, settings: { lang: 'fa' } });
}

/**
 * Only the contact that fits the channel is stored: the mobile number for SMS, the e-mail for
 * EMAIL. The invited user must therefore have that one. The inviter is the same for all.
 */
function invite(userId: string, companyId: string, inviteChannel: 'EMAIL' | 'SMS', role: string) {
  const { email, mobile } = userOf(userId);
  invitations.put({
    _id: newId(),
    companyId,
    creatorUserId: 'user-maryam',
    inviteChannel,
    ...(inviteChannel === 'SMS' ? { mobile } : { email }),
    role,
    status: 'PENDING',
    createDate: now() - DAY,
  });
}

function addPoints(userId: string) {
  // Each reason either adds or takes points, with zero on the other side.
  const reasons: [description: string, increase: number, decrease: number][] = [
    ['ثبت فاکتور', 20, 0],
    ['دعوت از دوستان', 500, 0],
    ['ورود روزانه', 5, 0],
    ['شرکت در قرعه‌کشی', 0, 150],
  ];
  // 24 entries go six times through the four reasons: 6 * (20 + 500 + 5) - 6 * 150 leaves a
  // balance of 2250. They lie 1.7 days apart, so the oldest is about 39 days old, and every sixth,
  // from the newest on, is MANUAL.
  for (let index = 0; index < 24; index += 1) {
    const [description, increase, decrease] = reasons[index % reasons.length];
    loyaltyEntries.put({
      _id: newId(),
      userId,
      increase,
      decrease,
      createDate: now() - index * 1.7 * DAY,
      transactionType: index % 6 ? 'SYSTEM' : 'MANUAL',
      description,
    });
  }
}

/** One leads to a page of the app, one to the web, one to both, of which the web counts, and one to neither. */
function announce(userId: string) {
  const guide = `${appSettings.websiteUrl}/guides/first-invoice`;
  // Newest first, since the position sets the age below. The last has no body, so a title alone is
  // covered too.
  const texts: Pick<Announcement, 'title' | 'body' | 'page' | 'linkUrl'>[] = [
    { title: 'گزارش فصل آماده است', body: 'سود و زیان سه ماه گذشته را ببینید.' },
    { title: 'دوستانتان را دعوت کنید', body: 'برای هر دعوت 500 امتیاز بگیرید.', page: 'Invite' },
    { title: 'به پلورا خوش آمدید', body: 'برای شروع، کالاها و مشتری‌های خود را ثبت کنید.', page: 'Items' },
    { title: 'فاکتور اول در دو دقیقه', body: 'راهنمای کوتاه ساختن اولین فاکتور.', linkUrl: guide },
    { title: 'فروش امروز را ثبت کنید', linkUrl: guide, page: 'ADD_INVOICE' },
  ];
  // Five days apart, from now to 20 days ago. The two newest get false for `readUnread`, the older
  // ones true.
  for (const [index, text] of texts.entries()) {
    announcements.put({
      _id: newId(),
      userId,
      ...text,
      createdAt: now() - index * 5 * DAY,
      readUnread: index > 1,
    });
  }
}
