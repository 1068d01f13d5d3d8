/** What a field can ask for, with the words that say so in its key. Longer ones come first. */
const WORDS = {
  firstName: ['first_name', 'firstname'],
  lastName: ['last_name', 'lastname'],
  companyName: ['company_name'],
  phone: ['phone'],
  email: ['email'],
  birthday: ['birthday'],
  foundation: ['company_date'],
  documentType: ['card_type'],
  documentNumber: ['idno'],
  documentExpiry: ['idcard_period'],
  documentSide: ['front_img', 'back_img'],
  companyPictures: ['company_img'],
  addressProof: ['proof_ddress'],
  reviewMethod: ['kyc_type'],
  residence: ['residence', 'living_country', 'country_region', 'address_country'],
  country: ['country'],
} as const;

export type FieldMeaning = keyof typeof WORDS;

/** They say nothing about whom a field is about. */
const NEUTRAL = ['my', 'own', 'user', 'member', 'current', 'permanent', 'country', 'region'];

const wordsOf = (key: string): string[] => key.toLowerCase().match(/[a-z]+|\d+/g) ?? [];

/** What else a key says; nothing when it does not ask for this. */
function furtherWords(field: string, meaning: FieldMeaning): string[] | undefined {
  const key = `_${wordsOf(field).join('_')}_`;
  const found = WORDS[meaning].find((words) => key.includes(`_${words}_`));
  return found && wordsOf(key.replace(`_${found}_`, '_'));
}

/** Whether a field asks for this, of whomever: "spouse_first_name" asks for a first name. */
export const asksFor = (field: string, ...meanings: FieldMeaning[]): boolean =>
  meanings.some((meaning) => furtherWords(field, meaning) !== undefined);

/** The same, where it can only be about the member. */
export const asksOfMember = (field: string, meaning: FieldMeaning): boolean =>
  furtherWords(field, meaning)?.every((word) => NEUTRAL.includes(word)) ?? false;
