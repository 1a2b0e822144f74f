// What the phone's own program gives the script first: timers, and the calls between the two. Like all of this
// folder it runs inside the script's own realm, whose promises and arrays are not those of Node.js.
(function installRuntime(phone) {
  const { host } = phone;

  const guarded =
    (callback, args = []) =>
    () => {
      try {
        callback(...args);
      } catch (error) {
        host.reportError(error);
      }
    };
  phone.guarded = guarded;
  phone.later = (callback, ms = 1) => host.setTimeout(guarded(callback), ms);

  globalThis.setTimeout = (callback, ms = 0, ...args) => host.setTimeout(guarded(callback, args), ms);
  globalThis.clearTimeout = host.clearTimeout;
  const intervals = new Map();
  globalThis.setInterval = (callback, ms = 0, ...args) => {
    const id = {};
    const wait = () => {
      const tick = () => {
        wait();
        callback(...args);
      };
      intervals.set(id, host.setTimeout(guarded(tick), ms));
    };
    wait();
    return id;
  };
  globalThis.clearInterval = (id) => {
    host.clearTimeout(intervals.get(id));
    intervals.delete(id);
  };
  globalThis.requestAnimationFrame = (callback) => phone.later(() => callback(host.now()), 16);
  globalThis.cancelAnimationFrame = host.clearTimeout;
  globalThis.nativePerformanceNow = host.now;
  globalThis.nativeLoggingHook = host.log;

  const callable = {};
  globalThis.RN$Bridgeless = true;
  globalThis.RN$registerCallableModule = (name, getModule) => {
    callable[name] = getModule;
  };
  phone.emit = (event, ...args) => guarded(() => callable.RCTDeviceEventEmitter().emit(event, ...args))();
  phone.start = (rootName) =>
    callable.AppRegistry().runApplication(rootName, { rootTag: 1, initialProps: {}, fabric: true });
});
