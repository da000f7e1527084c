/*
 * Makes random ids and converts them between the grouped hexadecimal form and a shorter one of 22
 * characters.
 */
import { getHost } from '@/engine';

/**
 * A character's position is its value from 0 to 63. Another order would make ids that are already
 * compressed read differently.
 */
const ALPHABET = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-_';
const SHORT_LENGTH = 22;

const hex = (value: number, digits: number) => value.toString(16).padStart(digits, '0');
const grouped = (digits: string) => digits.replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-');

export function generateUUID(): string {
  return grouped(Array.from(getHost().randomBytes(16), (byte) => hex(byte, 2)).join(''));
}

/** Two digits stay; each three of the others become two letters. */
export function compressUuid(uuid: string): string {
  const digits = uuid.replace(/-/g, '');
  const letters = digits.slice(2).replace(/.{3}/g, (three) => {
    // Three hexadecimal digits are 12 bits, two letters of 6 bits each: 'fff' is 4095, which gives
    // 63 and 63, so '__'.
    const value = Number.parseInt(three, 16);
    return ALPHABET[value >> 6] + ALPHABET[value & 63];
  });
  return digits.slice(0, 2) + letters;
}

export function decompressUuid(text: string): string {
  // Anything shorter than 2 + 20 characters comes back unchanged.
  if (text.length < SHORT_LENGTH) return text;
  const digitsOf = (two: string) =>
    hex(ALPHABET.indexOf(two[0]) * 64 + ALPHABET.indexOf(two[1]), 3);
  return grouped(text.slice(0, 2) + text.slice(2).replace(/.{2}/g, digitsOf));
}

export const createRandomUserId = (): string => compressUuid(generateUUID());
