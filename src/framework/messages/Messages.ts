/**
 * Known messages with their payloads. Each room adds its own where it defines them:
 *
 *   declare module '@/framework' {
 *     interface Messages { MSG_SHOP_OPENED: { shopId: number } }
 *   }
 *
 * A name that stands here is checked at every sender and hearer; any other name is free, with any payload.
 */
export interface Messages {
  /** The stored record was emptied or replaced: whoever keeps a part of it reads it anew. */
  MSG_RECORD_RESET: undefined;
  /** Buttons show (1) or no longer show (0) the id of the event that they report. */
  MSG_SHOW_POINT_DEBUG_INFO: { state: number };
}

/** Completes the known names and takes any other. */
export type MessageName = keyof Messages | (string & {});

// biome-ignore lint/suspicious/noExplicitAny: a free message's payload is known to its senders and hearers only
export type PayloadOf<N> = N extends keyof Messages ? Messages[N] : any;

/** The payload as a last argument, which may be left out when the message carries none. */
export type PayloadArgument<N> =
  undefined extends PayloadOf<N> ? [payload?: PayloadOf<N>] : [payload: PayloadOf<N>];

/** Handlers by message name. Empty entries are skipped. */
export type MessageHandlers<N extends string> = {
  [K in N]: ((payload: PayloadOf<K>) => void) | null | undefined;
};
