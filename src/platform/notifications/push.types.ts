export interface PushMessage {
  title?: string;
  body?: string;
  additionalData?: Record<string, unknown>;
}

export interface PushHandlers {
  /** A push arrived while the application runs. True: the application shows it itself. */
  onReceived: (message: PushMessage) => boolean;
  /** The user tapped a push. */
  onOpened: (message: PushMessage) => void;
}

export interface PushState {
  /** The service's id for this device; missing until the service has registered it. */
  id?: string;
  isAllowed: boolean;
}

export interface PushFacility {
  /** Whether pushes can come to this device at all. */
  getsPushes: boolean;
  /** Starts the service, once. Without an id nothing starts, and everything else here does nothing. */
  startPush: (appId: string) => void;
  askPushPermission: () => Promise<boolean>;
  /** Replaces the handlers given before. */
  handlePushes: (handlers: PushHandlers) => void;
  /** Nothing while the service isn't started. */
  getPushState: () => Promise<PushState | undefined>;
  /** Names the device, so that the operator's servers can address it. */
  setPushUser: (id: string) => void;
  removePushUser: () => void;
}
