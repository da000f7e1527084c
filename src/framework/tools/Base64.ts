/** Texts as Base64 over their UTF-8 bytes. */
export const Base64 = {
  encode(text: string): string {
    const bytes = new TextEncoder().encode(text);
    return btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));
  },

  /** Throws when the text is no Base64. */
  decode(text: string): string {
    const bytes = Uint8Array.from(atob(text), (letter) => letter.charCodeAt(0));
    return new TextDecoder('utf-8', { fatal: true }).decode(bytes);
  },
};
