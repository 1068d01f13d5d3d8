/** Browsers never tell whether anything took the number, but only those on phones have a dialler. */
const HAS_DIALLER = /Android|iPhone|iPad/;

export const dial = async (number: string): Promise<void> => {
  if (!HAS_DIALLER.test(navigator.userAgent)) throw new Error('Nothing here can dial');
  window.location.assign(`tel:${number}`);
};
