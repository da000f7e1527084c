/** A member that holds a gift code or a player's id; its text may be cut off. */
const SECRET_MEMBER = /("(?:cdkStr|userId|uuid|channelUserId)"\s*:\s*)(?:"(?:[^"\\]|\\.)*"?|\d+)/g;
/** The SDK's own id of the player, wherever it stands. */
const USER_ID = /\b\d+_[\w-]{22}_\d+\b/g;

/** A JSON text as it may be shown to whoever reads a log. */
export function maskSecrets(text: string): string {
  return String(text).replace(SECRET_MEMBER, '$1"***"').replace(USER_ID, '***');
}
