import type { IncomingMessage, ServerResponse } from 'node:http';

/**
 * Stands in for the push service: whatever is posted to this address arrives in each browser that shows a test
 * build.
 *
 *     curl -d '{ "title": "Баланс", "additionalData": { "type": "critical_balance" } }' localhost:8080/operator/pushes
 */
export const PUSHES_PATH = '/operator/pushes';

export const createPushes = () => {
  const open = new Set<ServerResponse>();
  return {
    /** The browser keeps the answer open. */
    listen: (request: IncomingMessage, response: ServerResponse) => {
      response.writeHead(200, {
        'access-control-allow-origin': '*',
        'cache-control': 'no-store',
        'content-type': 'text/event-stream',
      });
      response.write(':\n\n');
      open.add(response);
      request.on('close', () => open.delete(response));
    },
    send: (push: string) => {
      const message = JSON.stringify(JSON.parse(push));
      for (const response of open) {
        response.write(`data: ${message}\n\n`);
      }
    },
  };
};
