import { ITEM } from '../items';
import type { PuzzlePiece } from '../table/PuzzlePiece';
import type { Table } from '../table/Table';
import { canMerge } from './itemMerge';

/** What a piece says when one of these is dropped on it and nothing comes of it. */
interface Reply {
  dropped: number[];
  on: number[];
  line: string;
  /** Said only as long as this item is still there. */
  given?: number;
  /** Movements of its figure. */
  acts?: string[];
}

const SULK = ['angry03', 'idle03'];
const AWAKE = [ITEM.sleeplessFlower, ITEM.wakefulFlower];
const REFUSE = ['refuse', 'idle'];
const notHungry = (...dropped: number[]): Reply[] => [
  { dropped, on: [ITEM.quibbet], line: '我不饿，我好渴！', given: ITEM.cola, acts: REFUSE },
  { dropped, on: [ITEM.quibbet], line: '喝饱了，留着路上吃', acts: REFUSE },
];
const sulking = (line: string, ...dropped: number[]): Reply => ({
  dropped,
  on: [ITEM.sulkingFlower],
  line,
  acts: SULK,
});

/** By stage, since a try that is near the mark in one leads astray in another. */
const REPLIES: Partial<Record<number, Reply[]>> = {
  3: notHungry(ITEM.burger),
  8: [
    { dropped: [ITEM.screw, ITEM.screwdriver], on: [ITEM.openBox], line: '我还没装满呢' },
    { dropped: [ITEM.cheese], on: [ITEM.openBox], line: '太宽了，塞不进来' },
    { dropped: [ITEM.screw, ITEM.screwdriver], on: [ITEM.robot], line: '我不缺螺丝，缺个住处' },
    { dropped: [ITEM.screw, ITEM.screwdriver], on: [ITEM.screw], line: '我本来是拧在木箱上的' },
  ],
  9: [{ dropped: [ITEM.scissors], on: [ITEM.ice], line: '我才不怕剪刀' }],
  16: [
    { dropped: [ITEM.baguette], on: [ITEM.quibbet], line: '太长了，咬不动！', acts: REFUSE },
    { dropped: [ITEM.hammer], on: [ITEM.baguette], line: '我可比锤子硬' },
  ],
  21: notHungry(ITEM.pizza, ITEM.lollipop),
  22: [
    sulking('不要钱，我要包包！', ITEM.note, ITEM.wad, ITEM.moneyBag),
    sulking('连个盒子都没有？', ITEM.bag),
    sulking('盒子是空的！', ITEM.giftBox),
    sulking('就送个杯子？', ITEM.glass),
    { dropped: [ITEM.moneyBag], on: [ITEM.shop], line: '太多了，找不开' },
    { dropped: [ITEM.note, ITEM.wad], on: [ITEM.giftBox], line: '送钱多没诚意' },
  ],
  23: [
    { dropped: [ITEM.laptop], on: AWAKE, line: '越玩越精神！' },
    { dropped: [ITEM.wakefulFlower], on: [ITEM.bed], line: '躺着也睡不着！' },
  ],
};

/** Share of a piece that must be covered; less is a slip of the finger, not a try. */
const MEANT = 0.4;

/** Answers a try that no rule has taken. True when the piece is turned away. */
export function checkReply(table: Table, piece: PuzzlePiece, stageId: number): boolean {
  for (const other of table.tray.othersThan(piece).reverse()) {
    if (!piece.isWithin(other) && piece.shareOf(other) <= MEANT) continue;
    const reply = REPLIES[stageId]?.find(
      ({ dropped, on, given }) =>
        dropped.includes(piece.itemId) &&
        on.includes(other.itemId) &&
        (!given || table.all(given).length > 0),
    );
    const line = reply?.line ?? nearMiss(piece, other);
    if (!line) continue;
    table.perform(other, reply?.acts ?? []);
    table.speak(other, line);
    return true;
  }
  return false;
}

/** The right two pieces, but in the wrong place or the wrong way round. */
function nearMiss(piece: PuzzlePiece, other: PuzzlePiece): string | undefined {
  if (other.isPlaced) return canMerge(piece, other) ? '这里太挤，施展不开' : undefined;
  return canMerge(other, piece) ? '不对，反了！' : undefined;
}
