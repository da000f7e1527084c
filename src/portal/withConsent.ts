import type { Host, Network, Socket } from '@/engine';
import { privacy } from './privacy';

/** The same machine, from which nothing leaves until the player has agreed. Time-outs count from then on. */
export function withConsent(host: Host): Host {
  const network: Network = {
    http: {
      send(request, done) {
        // The editors' files lie on the developer's own machine, and the workshop's texts in their address.
        if (import.meta.env.DEV && /^(\/__files\/|data:)/.test(request.url))
          return host.http.send(request, done);
        let stop = () => {};
        const forget = privacy.whenAgreed(() => {
          stop = host.http.send(request, done);
        });
        return () => {
          forget();
          stop();
        };
      },
    },
    socket(url, events) {
      let socket: Socket | null = null;
      const forget = privacy.whenAgreed(() => {
        socket = host.socket(url, events);
      });
      return {
        send: (text) => socket?.send(text),
        close() {
          forget();
          socket?.close();
        },
      };
    },
    loadScript: (script, done) => void privacy.whenAgreed(() => host.loadScript(script, done)),
    jsonp: (request, done) => void privacy.whenAgreed(() => host.jsonp(request, done)),
  };
  return Object.create(host, Object.getOwnPropertyDescriptors(network));
}
