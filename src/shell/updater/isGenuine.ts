import type { Patch } from './PatchHost';

/** The maker's public key for patches, SPKI in Base64. Without it no patch is genuine. */
const PUBLIC_KEY: string = import.meta.env.VITE_PATCH_KEY ?? '';

const ALGORITHM = { name: 'ECDSA', namedCurve: 'P-256', hash: 'SHA-256' };

/** What the maker signs: where a patch belongs and which one it is, then the patch. An old one can't pass for new. */
export function signedBytes(
  channel: string,
  pid: number,
  bytes: Uint8Array,
): Uint8Array<ArrayBuffer> {
  const head = new TextEncoder().encode(`${channel}/${pid}\n`);
  const signed = new Uint8Array(head.length + bytes.length);
  signed.set(head);
  signed.set(bytes, head.length);
  return signed;
}

/** Whether the maker has signed exactly these bytes as this patch of this channel. */
export async function isGenuine(
  channel: string,
  { pid, signature }: Patch,
  bytes: Uint8Array,
  publicKey = PUBLIC_KEY,
): Promise<boolean> {
  if (!publicKey || !signature) return false;
  try {
    const { subtle } = globalThis.crypto;
    const key = await subtle.importKey('spki', fromBase64(publicKey), ALGORITHM, false, ['verify']);
    return await subtle.verify(
      ALGORITHM,
      key,
      fromBase64(signature),
      signedBytes(channel, pid, bytes),
    );
  } catch {
    return false;
  }
}

const fromBase64 = (text: string) => Uint8Array.from(atob(text), (letter) => letter.charCodeAt(0));
