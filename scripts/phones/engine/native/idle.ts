/** Takes every order, and does nothing. */
export const idle = <Own extends object>(own: Own): Own =>
  new Proxy(own, {
    get(_, name) {
      const known = Reflect.get(own, name);
      // With a "then" it would be taken for a promise that never ends.
      return known === undefined && typeof name === 'string' && name !== 'then' ? () => {} : known;
    },
  });
