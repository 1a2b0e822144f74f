/** These would run in the application itself, with the user's sign-in at hand, or read the device's files. */
const UNSAFE = ['javascript:', 'data:', 'vbscript:', 'blob:', 'file:'];

export function refuseUnsafe(address: string): void {
  const [protocol = ''] =
    address
      .trim()
      .toLowerCase()
      .match(/^[a-z][^:/?#]*:/) ?? [];
  if (UNSAFE.includes(protocol)) throw new Error(`Unsafe address: ${protocol}`);
}

const PAGE = /^(https?|about):/i;

/** A mail, a call or another application's link is no page, and only the system can open it. */
export const toSystemLink = (address: string) => (PAGE.test(address) ? undefined : address);
