import type { Node } from '@/engine';
import { liesInside } from '@/level/kit';

const isAbreast = (kou: Node, other: Node) => Math.abs(kou.x - other.x) <= other.width / 2;

const hangsUnder = (kou: Node, top: Node) =>
  isAbreast(kou, top) &&
  kou.y + kou.height / 2 <= top.y &&
  kou.y >= top.y - top.height / 2 - kou.height;

const sitsOn = (kou: Node, frame: Node) =>
  isAbreast(kou, frame) &&
  kou.y >= frame.y + frame.height / 2 &&
  frame.y >= kou.y - kou.height / 2 - frame.height;

/** The four tiles that lie as 高 is written: the top, a 口, and the frame with a 口 inside. All have one parent. */
export function findGao(top: Node, frame: Node, kous: Node[]): Node[] | null {
  const upper = kous.find((kou) => hangsUnder(kou, top) && sitsOn(kou, frame));
  const inner = kous.find((kou) => liesInside(kou, frame));
  return upper && inner ? [top, upper, frame, inner] : null;
}
