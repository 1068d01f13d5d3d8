import type { KycField, KycStepForm } from '@/core/api/identityApi';
import {
  findCountryByEn,
  findCountryByName,
  findCountryByShort,
} from '@/core/countries/countryList';
import type { Country } from '@/core/types';

import { asksOfMember } from '../fieldMeaning';
import { fieldsOf, savedContent, type SavedContent, type StepSources } from '../stepFields';

const RESIDENCE_COUNTRY_FIELDS = [
  'Country_Residence',
  'living_country',
  'country_region',
  'residence_country',
  'address_country',
];
const RESIDENCE_TITLE_PATTERN = /居住|地区|residence|domicile|address\s*country/i;

/** Whether a field asks where the member lives, and not for their nationality. */
export function shouldUseResidenceCountryLogic(
  field: string,
  item?: Pick<KycField, 'title'>,
): boolean {
  if (asksOfMember(field, 'residence')) return true;
  return field === 'country' && RESIDENCE_TITLE_PATTERN.test(item?.title ?? '');
}

const collectResidenceFieldNames = (step: KycStepForm | undefined): string[] => [
  ...new Set(
    fieldsOf(step)
      .filter((item) => item.type === 'country' && shouldUseResidenceCountryLogic(item.field, item))
      .map(({ field }) => field),
  ),
];

/** The text may be a name in another language than the list's: the app's own table knows them too. */
export function findCountryInList(countries: readonly Country[], text = ''): Country | undefined {
  const wanted = text.trim().toLowerCase();
  if (!wanted) return undefined;
  const named = countries.find(({ name, short, mark }) =>
    [name, short, mark].some((one) => one?.toLowerCase() === wanted),
  );
  if (named) return named;
  const shipped =
    findCountryByName(wanted) ?? findCountryByEn(wanted) ?? findCountryByShort(wanted);
  return (
    shipped &&
    countries.find(
      ({ short, name }) =>
        short.toUpperCase() === shipped.short.toUpperCase() || name === shipped.name,
    )
  );
}

const resolveCountryDisplayName = (countries: readonly Country[], text = ''): string =>
  findCountryInList(countries, text)?.name ?? text.trim();

const textAt = (content: SavedContent, field: string): string => {
  const value = content[field];
  return typeof value === 'string' ? value.trim() : '';
};

/** The country of residence that was saved in a step, under whatever name. */
function extractResidenceCountryFromContent(
  content: SavedContent,
  step: KycStepForm | undefined,
): string {
  // "residence_street" is no country.
  const others = new Set(
    fieldsOf(step)
      .filter(({ type }) => type !== 'country')
      .map(({ field }) => field),
  );
  const names = [
    ...RESIDENCE_COUNTRY_FIELDS,
    ...collectResidenceFieldNames(step),
    ...Object.keys(content).filter((field) => shouldUseResidenceCountryLogic(field)),
  ];
  const found = names.find((field) => !others.has(field) && textAt(content, field));
  return found ? textAt(content, found) : '';
}

/**
 * The first country of the list in another step is taken for a default that nobody chose, unless it
 * is the member's own.
 */
function isTrustedCrossTabResidence(
  value: string,
  userCountry: string | undefined,
  countries: readonly Country[],
): boolean {
  if (!value.trim() || countries.length === 0) return false;
  const country = findCountryInList(countries, value);
  const own = findCountryInList(countries, userCountry);
  return !country || !own || country.short === own.short || country !== countries[0];
}

/** The country of residence from this step, or else from another one. */
function getResidenceCountryRaw({ steps, index, countries, member }: StepSources): string {
  const current = steps[index];
  const own = extractResidenceCountryFromContent(savedContent(current), current);
  if (own) return own;
  const others = steps
    .filter((step) => step !== current)
    .map((step) => extractResidenceCountryFromContent(savedContent(step), step));
  return others.find((value) => isTrustedCrossTabResidence(value, member.country, countries)) ?? '';
}

const resolveDefaultResidenceCountryName = ({
  countries,
  member,
}: Pick<StepSources, 'countries' | 'member'>): string =>
  resolveCountryDisplayName(countries, member.country) || (countries[0]?.name ?? '');

/** With what a country field begins. */
export function initialCountry(item: KycField, sources: StepSources): string {
  const { steps, index, countries, member } = sources;
  const saved = textAt(savedContent(steps[index]), item.field);
  if (shouldUseResidenceCountryLogic(item.field, item)) {
    const found = saved || getResidenceCountryRaw(sources);
    return found
      ? resolveCountryDisplayName(countries, found)
      : resolveDefaultResidenceCountryName(sources);
  }
  if (item.field !== 'country' && item.field !== 'company_country') return saved;
  return (
    resolveCountryDisplayName(countries, saved || member.country) || (countries[0]?.name ?? '')
  );
}

/** A country field of a step that was handed in. */
export function readonlyCountry(item: KycField, sources: StepSources): string {
  const saved = textAt(savedContent(sources.steps[sources.index]), item.field);
  const text = shouldUseResidenceCountryLogic(item.field, item)
    ? getResidenceCountryRaw(sources) || saved || resolveDefaultResidenceCountryName(sources)
    : saved;
  return countryMark(sources.countries, text);
}

/** A country as the member reads it. */
export function countryMark(countries: readonly Country[], text: string): string {
  const country = findCountryInList(countries, text);
  return country?.mark || country?.name || text;
}

/** Where somebody lives is one answer: it goes into every field that asks for it. */
export const chooseCountry = (
  item: KycField,
  name: string,
  step: KycStepForm | undefined,
): Record<string, string> =>
  Object.fromEntries(
    (shouldUseResidenceCountryLogic(item.field, item)
      ? [item.field, ...collectResidenceFieldNames(step)]
      : [item.field]
    ).map((field) => [field, name]),
  );
