// The modules of React Native and its packages, with as little as the application needs of them.
(function installModules(phone) {
  const { host, isIOS, screen, insets, storage, guarded } = phone;

  const nothing = () => {};
  const events = { addListener: nothing, removeListener: nothing, removeListeners: nothing };
  const constants = (values) => ({ getConstants: () => values });

  /** A system dialog: `press` finds its buttons by their texts. */
  const showDialog = (texts, buttons) => {
    const dialog = { texts: texts.filter(Boolean), buttons: [] };
    const close = () => phone.dialogs.splice(phone.dialogs.indexOf(dialog), 1);
    dialog.buttons = buttons.map(({ text, answer }) => ({
      text,
      press: () => {
        close();
        phone.later(answer);
      },
    }));
    phone.dialogs.push(dialog);
  };
  /** Android has room for one: the next takes its place. */
  let leaveRoom = nothing;

  const requests = new Map();
  let lastRequest = 0;
  const send = (id, request) => {
    const { url } = request;
    const receive = ({ error, status, headers, body }) => {
      if (!requests.delete(id)) return;
      if (!error) {
        phone.emit('didReceiveNetworkResponse', [id, status, headers, url]);
        phone.emit('didReceiveNetworkData', [id, body]);
      }
      phone.emit('didCompleteNetworkResponse', [id, error ?? null, false]);
    };
    requests.set(id, host.request(request, receive));
  };
  phone.isLoading = () => requests.size > 0;

  const openURL = async (url) => {
    // Older iPhones look for a file of that name, and the application never tells what can't be opened.
    if (isIOS && /\s/.test(url) && !url.includes('://'))
      host.reportError(new Error(`"${url}" opens nothing`));
    host.note(`opens ${url}`);
  };
  const links = {
    ...events,
    getInitialURL: async () => phone.opening?.link ?? null,
    canOpenURL: async () => true,
    openURL,
  };

  const animations = new Map();
  const endAnimation = (id, finished) => {
    const animation = animations.get(id);
    if (!animation) return;
    animations.delete(id);
    host.clearTimeout(animation.timer);
    // One that is stopped has all but arrived: at 0 a view would have vanished.
    animation.done({ finished, value: animation.toValue });
  };
  phone.isMoving = () => [...animations.values()].some(({ timer }) => timer);
  /** Nothing moves; the script only learns when an animation has ended. */
  const animated = {
    ...events,
    getValue: (_tag, done) => done(0),
    startAnimatingNode: (id, _tag, { type, frames, iterations, toValue }, done) => {
      const ms = type === 'frames' ? (frames.length * 1000) / 60 : 300;
      const timer = iterations === -1 ? undefined : phone.later(() => endAnimation(id, true), ms);
      animations.set(id, { done, toValue, timer });
    },
    stopAnimation: (id) => phone.later(() => endAnimation(id, false), 0),
  };

  /** Whoever is asked for a date takes the one that is offered, or one so much later. */
  phone.dateShift = 0;
  const datePicker = (action) => ({
    open: async ({ value }) => ({ action, timestamp: value + phone.dateShift, utcOffset: 180 }),
  });

  const reactNativeVersion = { major: 0, minor: 85, patch: 3 };
  const pixels = {
    ...screen,
    width: Math.round(screen.width * screen.scale),
    height: Math.round(screen.height * screen.scale),
  };
  const modules = {
    PlatformConstants: constants(
      isIOS
        ? {
            isTesting: false,
            osVersion: '18.0',
            systemName: 'iOS',
            interfaceIdiom: 'phone',
            reactNativeVersion,
          }
        : {
            isTesting: false,
            Version: 35,
            Release: '15',
            Model: 'Phone',
            uiMode: 'normal',
            reactNativeVersion,
          },
    ),
    DeviceInfo: constants({
      Dimensions: isIOS
        ? { window: screen, screen }
        : { windowPhysicalPixels: pixels, screenPhysicalPixels: pixels },
    }),
    SourceCode: constants({ scriptURL: 'file:///application.js' }),
    StatusBarManager: {
      ...constants({ HEIGHT: insets.top }),
      getHeight: (done) => done({ height: insets.top }),
    },
    AppState: {
      ...events,
      ...constants({ initialAppState: 'active' }),
      getCurrentAppState: (done) => phone.later(() => done({ app_state: 'active' })),
    },
    Appearance: { ...events, getColorScheme: () => 'light' },
    I18nManager: constants({ isRTL: false, doLeftAndRightSwapInRTL: true, localeIdentifier: 'ru_RU' }),
    UIManager: { ...constants({}), getConstantsForViewManager: nothing, getDefaultEventTypes: () => [] },
    Networking: {
      ...events,
      abortRequest: (id) => {
        requests.get(id)?.();
        requests.delete(id);
      },
      clearCookies: (done) => done(true),
      sendRequest: isIOS
        ? ({ method, url, headers, data, responseType }, done) => {
            lastRequest += 1;
            done(lastRequest);
            send(lastRequest, { method, url, headers, data, responseType });
          }
        : (method, url, id, headers, data, responseType) =>
            send(id, { method, url, headers: Object.fromEntries(headers), data, responseType }),
    },
    BlobModule: {
      ...constants({ BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: null }),
      addNetworkingHandler: nothing,
    },
    // Without it there are no blobs, and without these no forms.
    FileReaderModule: { readAsDataURL: nothing, readAsText: nothing },
    NativeMicrotasksCxx: { queueMicrotask: (callback) => Promise.resolve().then(guarded(callback)) },
    NativeIdleCallbacksCxx: {
      requestIdleCallback: (callback) =>
        phone.later(() => callback({ didTimeout: false, timeRemaining: () => 10 }), 5),
      cancelIdleCallback: host.clearTimeout,
    },
    // Every flag keeps the value that React Native gives it.
    NativeReactNativeFeatureFlagsCxx: new Proxy({}, { get: () => undefined }),
    NativeDOMCxx: {
      linkRootNode: () => ({}),
      getParentNode: () => null,
      getChildNodes: () => [],
      isConnected: () => true,
      getBoundingClientRect: (view) => phone.places.getBoundingClientRect(view),
      measure: (...given) => phone.places.measure(...given),
      measureInWindow: (...given) => phone.places.measureInWindow(...given),
      measureLayout: (...given) => phone.places.measureLayout(...given),
    },
    NativeAnimatedModule: animated,
    NativeAnimatedTurboModule: animated,
    ExceptionsManager: {
      reportException: ({ message, extraData, stack = [] }) => {
        const frames = stack.map(
          (at) => `    at ${at.methodName} (${at.file}:${at.lineNumber}:${at.column})`,
        );
        host.reportError({ stack: extraData?.rawStack ?? [message, ...frames].join('\n') });
      },
    },
    AlertManager: {
      alertWithArgs: ({ title, message, buttons }, done) => {
        const shown = buttons.length ? buttons : [{ 0: 'OK' }];
        const entries = shown.map((button) => Object.entries(button)[0]);
        const answers = entries.map(([key, text]) => ({ text, answer: () => done(Number(key), '') }));
        showDialog([title, message], answers);
      },
    },
    ActionSheetManager: {
      showActionSheetWithOptions: ({ title, message, options }, done) =>
        showDialog(
          [title, message],
          options.map((text, index) => ({ text, answer: () => done(index) })),
        ),
    },
    DialogManagerAndroid: {
      ...constants({
        buttonClicked: 'buttonClicked',
        dismissed: 'dismissed',
        buttonPositive: -1,
        buttonNegative: -2,
        buttonNeutral: -3,
      }),
      showAlert: ({ title, message, ...texts }, _fail, done) => {
        const keys = { buttonPositive: -1, buttonNegative: -2, buttonNeutral: -3 };
        const shown = Object.entries(keys).filter(([name]) => texts[name]);
        const answers = shown.map(([name, key]) => ({
          text: texts[name],
          answer: () => {
            leaveRoom = nothing;
            done('buttonClicked', key);
          },
        }));
        leaveRoom();
        showDialog([title, message], answers);
        leaveRoom = () => {
          phone.dialogs.pop();
          phone.later(() => done('dismissed'));
        };
      },
    },
    AccessibilityInfo: {
      isReduceMotionEnabled: (done) => done(false),
      isTouchExplorationEnabled: (done) => done(false),
      isAccessibilityServiceEnabled: (done) => done(false),
      getRecommendedTimeoutMillis: (ms, done) => done(ms),
    },
    AccessibilityManager: {
      ...events,
      getCurrentReduceMotionState: (done) => done(false),
      getCurrentVoiceOverState: (done) => done(false),
    },
    KeyboardObserver: events,
    LinkingManager: links,
    IntentAndroid: links,
    DeviceEventManager: { invokeDefaultBackPressHandler: () => host.note('the application is left') },
    ImageLoader: {
      getSize: async () => [100, 100],
      prefetchImage: async () => true,
      queryCache: async () => ({}),
    },
    Vibration: {},
    SoundManager: {},
    RNCAsyncStorage: {
      multiGet: (keys, done) =>
        phone.later(() =>
          done(
            null,
            keys.map((key) => [key, storage.get(key) ?? null]),
          ),
        ),
      multiSet: (pairs, done) =>
        phone.later(() => {
          for (const [key, value] of pairs) storage.set(key, value);
          done(null);
        }),
      multiRemove: (keys, done) =>
        phone.later(() => {
          for (const key of keys) storage.delete(key);
          done(null);
        }),
      getAllKeys: (done) => phone.later(() => done(null, [...storage.keys()])),
    },
    RNCSafeAreaContext: constants({
      initialWindowMetrics: {
        insets: { left: 0, right: 0, ...insets },
        frame: { x: 0, y: 0, width: screen.width, height: screen.height },
      },
    }),
    RNCWebViewModule: {
      isFileUploadSupported: async () => true,
      shouldStartLoadWithLockIdentifier: (isAllowed, question) => phone.allowPage(isAllowed, question),
    },
    RNCDatePicker: datePicker('dateSetAction'),
    RNCTimePicker: datePicker('timeSetAction'),
    RNCMaterialDatePicker: datePicker('dateSetAction'),
    RNCMaterialTimePicker: datePicker('timeSetAction'),
    // Packages end the script without these, which need answer nothing.
    RNSVGSvgViewModule: {},
    RNSVGRenderableModule: {},
    RNSModule: {},
    RNSentry: {},
    OneSignal: phone.pushService,
    WebSocketModule: events,
  };

  const isOwn = (module, key) =>
    key in module || typeof key === 'symbol' || key === 'then' || key === 'toJSON';
  /** What a module doesn't name does nothing. */
  const withTheRest = (name, module) =>
    new Proxy(module, {
      get: (known, key) => {
        if (isOwn(known, key)) return known[key];
        if (name === 'OneSignal' && /^on[A-Z]/.test(key)) return () => ({ remove: nothing });
        return nothing;
      },
    });
  const made = {};
  const getModule = (name) => {
    const known = phone.modules[name] ?? modules[name];
    if (!known) return null;
    made[name] ??= name === 'NativeReactNativeFeatureFlagsCxx' ? known : withTheRest(name, known);
    return made[name];
  };
  globalThis.__turboModuleProxy = getModule;
  globalThis.nativeModuleProxy = new Proxy(
    {},
    { get: (_, name) => (typeof name === 'string' ? getModule(name) : null) ?? undefined },
  );
});
