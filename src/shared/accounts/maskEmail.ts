/** "m*****@demo.example": enough for the owner to recognise an address. */
export const maskEmail = (email: string): string =>
  email && `${email.slice(0, 1)}*****${email.slice(6)}`;
