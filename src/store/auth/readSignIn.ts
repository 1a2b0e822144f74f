import { AuthResponseHandler } from '@/server/auth/AuthResponseHandler';
import { LocalStore } from '@/services/LocalStore';

const handler = new AuthResponseHandler();

function parse(text: string | null) {
  try {
    return text ? handler.handle(JSON.parse(text)) : undefined;
  } catch {
    // An unreadable record is no record.
    return undefined;
  }
}

/** The sign-in that an earlier run left on the device. */
export const readSignIn = async () => parse(await LocalStore.retrieveData('TOKEN'));
