/*
 * Holds the stones that can be dug up, with their odds and the swing of their bids, and the
 * buyer's lines.
 */
import { Tools } from '@/framework';

export interface Stone {
  icon: string;
  /** How many of a hundred stones hold this. */
  ratio: number;
  /** Percent of the last offer that the buyer bids after a clean-up. */
  range: readonly [least: number, most: number];
}

/**
 * The bid for a stone still covered in dirt.
 */
export const FIRST_PRICE = 50;

/**
 * The ratios add up to 100. Even the best stone, at 500 percent three times, only goes from 50 to
 * 250, 1250 and 6250, far below the key's price; mind this when raising a range.
 */
export const STONES: readonly Stone[] = [
  { icon: '2d/ui/map6/f288', ratio: 5, range: [75, 500] },
  { icon: '2d/ui/map8/f338', ratio: 5, range: [75, 500] },
  { icon: '2d/ui/map4/f188', ratio: 12, range: [55, 250] },
  { icon: '2d/ui/map4/f159', ratio: 12, range: [55, 250] },
  { icon: '2d/ui/map6/f289', ratio: 12, range: [55, 250] },
  { icon: '2d/ui/map6/f290', ratio: 18, range: [30, 110] },
  { icon: '2d/ui/map5/f246', ratio: 18, range: [30, 110] },
  { icon: '2d/ui/map8/f337', ratio: 18, range: [30, 110] },
];

export function bidOf(price: number, isPleased: boolean): string {
  // The mood picks the list, and chance the line.
  const lines = isPleased
    ? [
        `一看就是好东西，我加到${price}！`,
        `我出${price}，这宝贝我要了！`,
        `我加价到${price}，卖给我成不？`,
      ]
    : [
        `这成色不咋地啊，我只出${price}。`,
        `${price}不能再多了，你卖不卖吧！`,
        `不像好东西啊，${price}我收了。`,
      ];
  return Tools.randomArr(lines)!;
}
