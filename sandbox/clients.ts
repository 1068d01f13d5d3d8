import type { Member } from './broker';

const TRADER = 1001;
const PARTNER = 1002;
const FIRST_CLIENT = 1101;

const FIRST_NAMES =
  'Mia Noah Ximena Lukas Amara Felix Sofia Hugo Ines Jonas Leila Marco Nadia Oscar Priya Ruben Zoë'.split(
    ' ',
  );
const LAST_NAMES = 'Santos Keller Okafor Lindqvist Haddad Moreau Nakamura Silva Novák'.split(' ');
const COUNTRIES = ['Spain', 'Germany', 'Nigeria', 'Sweden', 'United Arab Emirates', 'Japan'];

/** How many clients each member has brought: three generations, seen from the partner. */
const FAMILY: [parent: number, clients: number][] = [
  [PARTNER, 31],
  [TRADER, 4],
  [FIRST_CLIENT, 7],
  [FIRST_CLIENT + 6, 5],
  [FIRST_CLIENT + 13, 3],
  [FIRST_CLIENT + 31, 3],
];
const PARENTS = FAMILY.flatMap(([parent, clients]) => Array<number>(clients).fill(parent));

const DAY = 24 * 60 * 60 * 1000;

/** Whoever registers later on has no past. */
export const isClient = ({ id }: Pick<Member, 'id'>) =>
  id >= FIRST_CLIENT && id < FIRST_CLIENT + PARENTS.length;

/** The one client who trades by the minute. */
export const isScalper = ({ id }: Pick<Member, 'id'>) => id === FIRST_CLIENT;

/** Those who have neither verified their identity nor traded. */
export const isIdle = ({ id }: Pick<Member, 'id'>) => id % 5 === 0;

/** Those who copy what the trader does. */
export const isCopier = (client: Pick<Member, 'id'>) =>
  isClient(client) && !isIdle(client) && client.id % 7 === 3;

/** Those whose money the scalper manages. */
export const isInvestor = (client: Pick<Member, 'id'>) =>
  isClient(client) && !isIdle(client) && client.id % 7 === 6;

/** Customers who came by invitation. The youngest have not begun yet. */
export function createClients(): (Partial<Member> & Pick<Member, 'id' | 'email'>)[] {
  return PARENTS.map((parent_id, index) => {
    const id = FIRST_CLIENT + index;
    const first_name = FIRST_NAMES[index % FIRST_NAMES.length]!;
    const last_name = LAST_NAMES[index % LAST_NAMES.length]!;
    const daysAgo = index + (isIdle({ id }) ? 0 : 45);
    const registered = new Date(Date.now() - daysAgo * DAY);
    return {
      id,
      parent_id,
      userType: FAMILY.some(([parent]) => parent === id) ? 'agent' : 'direct',
      first_name,
      last_name,
      email: `client${id}@demo.example`,
      realname: `${first_name} ${last_name}`,
      nickname: index === 2 ? '' : `${first_name}${id % 100}`,
      country: COUNTRIES[index % COUNTRIES.length],
      create_time: registered.toISOString().slice(0, 19).replace('T', ' '),
    };
  });
}
