import { Refusal, signedIn, type Family, type Handler } from '../../reply';

/** The broker's side is nobody else's, whoever finds its addresses. */
export const forBrokers =
  (family: Family): Family =>
  (services) => {
    const guarded = ([path, answer]: [string, Handler]): [string, Handler] => [
      path,
      (call) => {
        if (signedIn(call).userType !== 'agent')
          throw new Refusal(403, 'This is for partners only');
        return answer(call);
      },
    ];
    return Object.fromEntries(Object.entries(family(services)).map(guarded));
  };
