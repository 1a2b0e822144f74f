// Expo's modules: those that answer something. Any other is there too, and does nothing.
(function installExpo(phone) {
  // `phone` holds the state that outlives a single module: files, clipboard, keychain and calls.
  // `host.note` reports what a real phone would show or do, and `later` runs a function after some
  // milliseconds.
  const { host, isIOS, insets, keychain, later } = phone;
  const nothing = () => {};

  class EventEmitter {
    // Not a private member: the script reaches its modules through proxies.
    heard = {};
    addListener(event, listener) {
      // A set keeps a listener once, even if it is added twice for the same event.
      this.heard[event] ??= new Set();
      this.heard[event].add(listener);
      return { remove: () => this.removeListener(event, listener) };
    }
    removeListener(event, listener) {
      this.heard[event]?.delete(listener);
    }
    removeAllListeners(event) {
      delete this.heard[event];
    }
    emit(event, ...args) {
      // Goes over the living set, so a listener removed by an earlier one in the same round is no
      // longer called.
      for (const listener of this.heard[event] ?? []) listener(...args);
    }
    listenerCount(event) {
      return this.heard[event]?.size ?? 0;
    }
  }
  class NativeModule extends EventEmitter {}
  class SharedObject extends EventEmitter {
    release() {}
  }
  class SharedRef extends SharedObject {}

  // The player started last, shared by all players so that `play` can notice a second sound.
  let sounding;
  /** Plays a minute of silence, and tells how far it is. */
  class AudioPlayer extends SharedObject {
    id = 'player';
    playing = false;
    isLoaded = false;
    currentTime = 0;
    duration = 0;
    playbackRate = 1;
    constructor(source, interval = 500) {
      super();
      this.interval = interval;
      if (source) this.replace(source);
    }
    get paused() {
      return !this.playing;
    }
    get currentStatus() {
      const { id, playing, isLoaded, currentTime, duration, playbackRate } = this;
      // Before loading both times are 0 and would count as finished, hence the check of
      // `isLoaded`.
      const didJustFinish = isLoaded && currentTime >= duration;
      return {
        id,
        playing,
        isLoaded,
        currentTime,
        duration,
        playbackRate,
        didJustFinish,
        isBuffering: false,
      };
    }
    tell() {
      this.emit('playbackStatusUpdate', this.currentStatus);
    }
    replace() {
      // Loading takes a moment, so listeners added right after the constructor still hear of it.
      // Whatever the source, the recording lasts 60 seconds.
      later(() => {
        Object.assign(this, { isLoaded: true, currentTime: 0, duration: 60 });
        this.tell();
      }, 50);
    }
    play() {
      if (isIOS && phone.isCalling) throw new Error('A phone call holds the sound');
      // Starting a second player is an error only while the first still plays; a paused or
      // finished one may be followed.
      if (sounding !== this && sounding?.playing) throw new Error('Two recordings sound at once');
      sounding = this;
      this.playing = true;
      // Each tick moves the time by the interval: 500 ms add half a second, so a minute takes 120
      // ticks. At the end `playing` is cleared before `tell`, and the last status therefore says
      // both stopped and finished.
      const tick = () => {
        // A tick planned before a pause still arrives, and must not move the time.
        if (!this.playing) return;
        this.currentTime = Math.min(this.duration, this.currentTime + this.interval / 1000);
        this.playing = this.currentTime < this.duration;
        this.tell();
        if (this.playing) later(tick, this.interval);
      };
      later(tick, this.interval);
    }
    pause() {
      this.playing = false;
      this.tell();
    }
    async seekTo(seconds) {
      this.currentTime = seconds;
      this.tell();
    }
    setPlaybackRate(rate) {
      this.playbackRate = rate;
    }
    setActiveForLockScreen(_isActive, { title }) {
      host.note(`shows on the lock screen: ${title}`);
    }
    clearLockScreenControls() {}
    // As on phones: it is forgotten, but goes on sounding until it is released.
    remove() {
      this.removeAllListeners('playbackStatusUpdate');
    }
    release() {
      // Noted only if the player was still sounding; one that was paused or had finished is
      // released silently.
      if (this.playing) host.note('a sound was cut off');
      this.playing = false;
    }
  }
  class AudioRecorder extends SharedObject {
    async prepareToRecordAsync() {}
  }

  /** Files and folders are remembered by their addresses alone. */
  class StoredPath extends SharedObject {
    constructor(uri) {
      super();
      this.uri = uri;
    }
    get exists() {
      return phone.files.has(this.uri);
    }
    get size() {
      return this.exists ? 1000 : 0;
    }
    validatePath() {}
    info() {
      return { exists: this.exists, size: this.size, uri: this.uri };
    }
    create() {
      phone.files.add(this.uri);
    }
    /**
     * The content is dropped: a written file merely exists, with the fixed size of 1000.
     */
    write() {
      this.create();
    }
    delete() {
      phone.files.delete(this.uri);
    }
    async move(target) {
      // A move forgets the old address and remembers the target's.
      this.delete();
      target.create();
    }
  }
  const folders = {
    documentDirectory: 'file:///data/',
    cacheDirectory: 'file:///cache/',
    bundleDirectory: 'file:///app/',
  };

  // Pictures and documents name the same things differently, so each asset carries both `name` and
  // `fileName`, `size` and `fileSize`.
  const picked = (name, mimeType) => ({
    canceled: false,
    assets: [{ uri: `file:///cache/${name}`, name, fileName: name, mimeType, fileSize: 1000, size: 1000 }],
  });
  const phones = [{ id: '1', label: 'mobile', number: '+7 900 000-00-05' }];
  const contact = { id: '1', name: 'Анна Соколова', firstName: 'Анна', lastName: 'Соколова' };
  class Contact extends SharedObject {
    static getAll = async () => [new Contact()];
    static getCount = async () => 1;
    static hasAny = async () => true;
    static getAllDetails = async () => [
      { id: '1', fullName: contact.name, givenName: 'Анна', familyName: 'Соколова', phones },
    ];
    static presentPicker = async () => new Contact();
    id = '1';
    getDetails = async () => (await Contact.getAllDetails())[0];
    getFullName = async () => contact.name;
    getPhones = async () => phones;
  }

  const manifest = { name: 'application', slug: 'application' };
  const versions = { nativeApplicationVersion: '1.0.0', nativeBuildVersion: '1' };
  // The last group takes up to twelve digits of a random fraction. A short one is filled up: 0.5
  // gives 500000000000.
  const uuid = () => `10000000-1000-4000-8000-${String(Math.random()).slice(2, 14).padEnd(12, '0')}`;
  // Makes a function that only reports: called with an address it notes "shares" and the address,
  // called with nothing just the words.
  const tell = (what) => async (about) => host.note(about ? `${what} ${about}` : what);
  const disabled = async () => {
    throw new Error('Updates are switched off');
  };

  const modules = {
    ExpoSecureStore: {
      // A missing key answers `null`, not `undefined`.
      getValueWithKeyAsync: async (key) => keychain.get(key) ?? null,
      // The value comes before the key here, the reverse of `Map.set`; `void` keeps the map itself
      // out of the answer.
      setValueWithKeyAsync: async (value, key) => void keychain.set(key, value),
      deleteValueWithKeyAsync: async (key) => void keychain.delete(key),
    },
    // A phone without a fingerprint or a face: 3 in place of 0 gives it one.
    ExpoLocalAuthentication: {
      getEnrolledLevelAsync: async () => 0,
      supportedAuthenticationTypesAsync: async () => [isIOS ? 2 : 1],
      authenticateAsync: async () => ({ success: true }),
    },
    ExpoApplication: isIOS
      ? { ...versions, getIosIdForVendorAsync: async () => 'vendor' }
      : { ...versions, androidId: 'a1b2' },
    ExpoDevice: { brand: 'Brand', modelName: 'Phone', osName: isIOS ? 'iOS' : 'Android', isDevice: true },
    ExponentConstants: {
      executionEnvironment: 'bare',
      manifest: isIOS ? manifest : JSON.stringify(manifest),
      statusBarHeight: insets.top,
    },
    ExponentFileSystem: { ...folders, getInfoAsync: async () => ({ exists: true, size: 1000 }) },
    FileSystem: {
      ...folders,
      FileSystemFile: StoredPath,
      FileSystemDirectory: StoredPath,
      // Nothing is fetched: the target is remembered as an existing file and its address returned.
      downloadFileAsync: async (_address, { uri }) => {
        phone.files.add(uri);
        return uri;
      },
      // Only the trailing slash tells a folder from a file, as addresses are all that is kept.
      info: (uri) => ({ exists: phone.files.has(uri), isDirectory: uri.endsWith('/') }),
    },
    ExponentImagePicker: {
      // An iPhone hands its photos over as it keeps them, unless it is asked for what others can show.
      launchImageLibraryAsync: async ({ preferredAssetRepresentationMode: mode }) =>
        isIOS && mode !== 'compatible'
          ? picked('photo.heic', 'image/heic')
          : picked('photo.jpg', 'image/jpeg'),
      requestCameraPermissionsAsync: async () => ({ granted: true }),
      launchCameraAsync: async () => picked('camera.jpg', 'image/jpeg'),
    },
    ExpoDocumentPicker: { getDocumentAsync: async () => picked('document.pdf', 'application/pdf') },
    ExpoCrypto: { randomUUID: uuid, getRandomValues: (array) => array },
    ExpoSplashScreen: { hide: nothing },
    ExpoAudio: { AudioPlayer, AudioRecorder },
    ExpoSharing: { shareAsync: tell('shares'), getSharedPayloads: () => [] },
    ExpoClipboard: {
      getStringAsync: async () => phone.clipboard ?? '',
      hasStringAsync: async () => Boolean(phone.clipboard),
      setStringAsync: async (text) => {
        phone.clipboard = text;
        return true;
      },
    },
    ExpoContacts: {
      getContactsAsync: async () => ({
        data: [{ ...contact, phoneNumbers: phones }],
        hasNextPage: false,
        hasPreviousPage: false,
        total: 1,
      }),
    },
    ExpoContactsNext: { Contact, ContactNext: Contact },
    ExpoNotificationScheduler: phone.ownNotes,
    ExpoStoreReview: { isAvailableAsync: async () => true, requestReview: tell('asks for a rating') },
    ExpoIntentLauncher: {
      startActivity: async (action) => {
        host.note(`opens ${action}`);
        // -1 is Android's code for a result that went well.
        return { resultCode: -1 };
      },
    },
    // As in a build without an address for updates.
    ExpoUpdates: {
      isEnabled: false,
      isEmbeddedLaunch: true,
      isEmergencyLaunch: false,
      isUsingEmbeddedAssets: true,
      checkAutomatically: 'NEVER',
      channel: '',
      runtimeVersion: '1.0.0',
      updateId: undefined,
      commitTime: undefined,
      manifest: undefined,
      manifestString: undefined,
      localAssets: {},
      launchDuration: null,
      emergencyLaunchReason: null,
      initialContext: undefined,
      checkForUpdateAsync: disabled,
      fetchUpdateAsync: disabled,
    },
  };

  /** With these the script would take itself for one of Expo's own applications. */
  const absent = ['ExpoGo', 'ExpoDevLauncher', 'ExpoDomWebView', 'ExpoRouterNativeLinkPreview'];
  const granted = { status: 'granted', granted: true, canAskAgain: true, expires: 'never' };
  // Stands in for members that a module doesn't define. A capitalised name is taken for a class,
  // so that `new` works on it; any other becomes a function answering `null`, or a granted
  // permission if it ends like `getPermissionsAsync`.
  const doNothing = (name) => {
    if (/^[A-Z]/.test(name)) return class extends SharedObject {};
    return async () => (name.endsWith('PermissionsAsync') ? granted : null);
  };
  // These keys are looked up as they are. An invented `then` would make a module look like a
  // promise, and awaiting it would never end.
  const isOwn = (module, key) =>
    key in module || typeof key === 'symbol' || /^(then|toJSON|prototype|__.*)$/.test(key);
  // One object per name, so listeners and members added to a module are still there when it is
  // asked for again.
  const made = {};
  const getModule = (name) => {
    if (typeof name !== 'string' || absent.includes(name)) return undefined;
    // Members from `phone.modules` win one by one: a clipboard with only `getStringAsync` and
    // `setStringAsync` keeps `hasStringAsync` from above. They count at the first request for the
    // name; afterwards the object in `made` is used.
    const own = { __expo_module_name__: name, ...modules[name], ...phone.modules[name] };
    made[name] ??= new Proxy(Object.assign(new NativeModule(), own), {
      get: (module, key) => {
        // The substitute is stored at the first reading, so later readings give the same function
        // or class, and `instanceof` and comparisons hold.
        if (!isOwn(module, key)) module[key] = doNothing(key);
        return module[key];
      },
    });
    return made[name];
  };
  globalThis.expo = {
    EventEmitter,
    NativeModule,
    SharedObject,
    SharedRef,
    modules: new Proxy({}, { get: (_, name) => getModule(name), has: (_, name) => !absent.includes(name) }),
    uuidv4: uuid,
    uuidv5: uuid,
    // The same description answers for every view, whatever its name; its attributes are those of
    // a gradient.
    getViewConfig: () => ({
      validAttributes: { colors: true, startPoint: true, endPoint: true, locations: true, borderRadii: true },
      directEventTypes: {},
    }),
  };
});
