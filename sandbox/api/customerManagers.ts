import type * as api from '../../src/core/api/customerManagerApi';
import { forMember, type Family } from '../reply';

const MANAGERS: api.CustomerManager[] = [
  {
    id: 12,
    nickname: 'Oliver Grant',
    email: 'oliver.grant@broker.example',
    phone: '+44 20 7946 0112',
    whatapp: '+44 7700 900112',
    telegram: '+44 7700 900113',
    create_time: 1_719_835_200,
  },
  {
    id: 7,
    nickname: 'Amira Haddad',
    email: 'amira.haddad@broker.example',
    phone: '+44 (20) 7946-0107',
    whatapp: '+44 7700 900107',
    telegram: '+44 7700 900108',
    create_time: '1709287200',
  },
];

/** Who trades has two managers, other members one, and newcomers none yet. */
export const createCustomerManagerHandlers: Family = ({ book }) => ({
  '/api/customer_manager/my_manager': forMember<typeof api.getMyManagers>(({ member }) => {
    if (book.accountsOf(member).length === 0) return [];
    return member.userType === 'agent' ? MANAGERS.slice(0, 1) : MANAGERS;
  }),
});
