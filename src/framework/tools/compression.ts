import { gunzipSync, gzipSync, strFromU8, strToU8, zlibSync } from 'fflate';

/** Packed text travels as a text of one character per byte. */
export function compress(text: string): string {
  return strFromU8(gzipSync(strToU8(text)), true);
}

export function decompress(packed: string): string {
  return strFromU8(gunzipSync(strToU8(packed, true)));
}

export function compressArr(bytes: Uint8Array): Uint8Array {
  return zlibSync(bytes);
}
