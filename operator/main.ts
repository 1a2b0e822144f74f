import { startServer } from './http';

const defaultPort = 8080;
const triedPorts = 20;

const isTaken = (error: unknown) => error instanceof Error && 'code' in error && error.code === 'EADDRINUSE';

const start = async () => {
  const wanted = Number(process.env.PORT ?? defaultPort);
  for (let port = wanted; port < wanted + triedPorts; port += 1) {
    try {
      return await startServer({ port, host: process.env.HOST, staticFolder: process.argv[2] });
    } catch (error) {
      if (!isTaken(error)) {
        throw error;
      }
    }
  }
  throw new Error(
    `The ports from ${wanted} to ${wanted + triedPorts - 1} are all taken: name another one in PORT.`,
  );
};

start().then(
  ({ url }) => console.log(`The local operator answers at ${url}`),
  (error: unknown) => {
    console.error(error instanceof Error ? error.message : error);
    process.exitCode = 1;
  },
);
