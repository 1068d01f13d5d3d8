/*
 * Checks, key by key, that a meaning is found as whole words and that leftover words decide
 * whether the member is meant.
 */
import { asksFor, asksOfMember, type FieldMeaning } from './fieldMeaning';

// "kidnote" contains "idno" but not as a word of its own; "first_name_2" leaves "2", which is not
// neutral, so it is not the member's.
test.each<[string, FieldMeaning, boolean, boolean]>([
  ['first_name', 'firstName', true, true],
  ['Firstname', 'firstName', true, true],
  ['spouse_first_name', 'firstName', true, false],
  ['beneficiary.firstname', 'firstName', true, false],
  ['first_name_2', 'firstName', true, false],
  ['first_names', 'firstName', false, false],
  ['parent_company_name', 'companyName', true, false],
  ['legal_birthday', 'birthday', true, false],
  ['kidnote', 'documentNumber', false, false],
  ['Country_Residence', 'residence', true, true],
  ['my_living_country', 'residence', true, true],
  ['spouse_residence', 'residence', true, false],
])('%s asks for %s: %s, and of the member: %s', (field, meaning, isAsked, isOwn) => {
  expect([asksFor(field, meaning), asksOfMember(field, meaning)]).toEqual([isAsked, isOwn]);
});
