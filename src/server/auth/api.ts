/*
 * Holds one UsersAPI for the current AUTH_URL. Reading users before the first init throws, and a
 * changed environment takes effect only when init runs again, directly or through
 * changeUrlListener.
 */
import { BuildFlags } from '@/services/BuildFlags';
import { ConfigService } from '@/services/ConfigService';
import { RxHttpClient } from '../http/RxHttpClient';
import { UsersAPI } from './UsersAPI';

/** The client of the authentication server. It follows the environment that the store holds. */
export class ApiAuth {
  authUrl?: string;
  private operations?: UsersAPI;

  get users(): UsersAPI {
    if (!this.operations)
      throw new Error('The authentication client is used before the environment is known');
    return this.operations;
  }

  init = () => {
    const authUrl = ConfigService.getEnvConfig().AUTH_URL;
    // An unchanged address keeps the client that callers may already hold.
    if (this.operations && authUrl === this.authUrl) return;
    this.authUrl = authUrl;
    this.operations = new UsersAPI(
      new RxHttpClient({ baseURL: authUrl, shouldLogResponse: BuildFlags.LOG_NETWORK }),
    );
  };

  changeUrlListener = () => this.init();
}

export const api = new ApiAuth();
