/*
 * Starts the server from the command line and prints the address and the logins to use. Settings
 * come from the options and from `PORT` and `HOST`; a taken port leads to the next one, and any
 * other failure ends the program with a message.
 */
import { parseArgs } from 'node:util';
import { samplePassword } from './accounts';
import { startServer } from './http';
import { signIns } from './signIns';

const defaultPort = 8080;
const triedPorts = 20;

const isTaken = (error: unknown) => error instanceof Error && 'code' in error && error.code === 'EADDRINUSE';

/** `static` is the built application's folder; `page` is the address of a development server that has it. */
const {
  static: staticFolder,
  page,
  'test-build': isTestBuild,
} = parseArgs({
  options: { static: { type: 'string' }, page: { type: 'string' }, 'test-build': { type: 'boolean' } },
}).values;

const start = async () => {
  // `||` rather than `??`, so an empty `PORT` also means 8080.
  const wanted = Number(process.env.PORT || defaultPort);
  // Written as a negation so that NaN, from a text such as `abc`, is refused too.
  if (!(wanted >= 0 && wanted < 65536)) {
    throw new Error(`PORT is no port number: ${process.env.PORT}`);
  }
  // From 8080 this tries 8080 to 8099.
  for (let port = wanted; port < wanted + triedPorts; port += 1) {
    try {
      return await startServer({ port, host: process.env.HOST, staticFolder, isTestBuild });
    } catch (error) {
      if (!isTaken(error)) {
        throw error;
      }
      console.log(`Port ${port} is taken, trying the next one.`);
    }
  }
  throw new Error(
    `The ports from ${wanted} to ${wanted + triedPorts - 1} are all taken: name another one in PORT.`,
  );
};

const welcome = (url: string) => {
  const printed = signIns.filter(({ isMain }) => isMain);
  const width = Math.max(...printed.map(({ login }) => login.length));
  const list = printed.map(({ login, shows }) => `  ${login.padEnd(width)}  ${shows}`);
  return [`\n${url}\n`, `Sign in with the password "${samplePassword}" as`, ...list, ''].join('\n');
};

start().then(
  ({ url }) => console.log(welcome(page ?? url)),
  (error: unknown) => {
    console.error(error instanceof Error ? error.message : error);
    // Setting the code instead of exiting lets pending output be written.
    process.exitCode = 1;
  },
);
