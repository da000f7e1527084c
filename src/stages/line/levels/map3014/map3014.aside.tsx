/*
 * Adds a lamp at the door, the darkness and the hidden snores to the scene, and plays the bedtime
 * after the win. The scene passes in where the stones come to rest, and the level provides the
 * stones and the darkness.
 */
import { call, delay } from '@/engine';
import { Aside, appear, hush, Lively, lastWord, Picture } from '@/level/kit';
import { Darkness, Light } from '@/level/kit/dark';
import type { map3014 } from './map3014';

interface BedtimeProps {
  /** Of the beds. */
  y: number;
  /**
   * The x of each. A snore is put 40 to the right, so beds at -110 and 110 give -70 and 150.
   */
  beds: number[];
  door: number;
}

/** The stones have found their beds, and want to sleep. */
export const Bedtime = ({ y, beds, door }: BedtimeProps) => (
  <>
    <node x={door} y={y + 50}>
      <Light reach={90} />
    </node>
    <node name="snores" y={y + 60} zIndex={41} active={false}>
      {beds.map((x) => (
        <Picture path="2d/map3014/snore" x={x + 40}>
          <Lively sway={8} breathe={0.2} period={1.2} />
        </Picture>
      ))}
    </node>
    <Darkness depth={170} />
    <GoodNight />
  </>
);

class GoodNight extends Aside {
  /**
   * The steps run in order: both stones speak and are hushed before the darkness falls, and the
   * snores, inactive until then, appear last.
   */
  override atWin(level: map3014) {
    const [one, other] = level.nodeWall;
    return [
      lastWord(one, '真平！'),
      delay(0.8),
      lastWord(other, '关灯！'),
      delay(0.6),
      hush(one),
      hush(other),
      call(() => level.nodeBlack.fall(0.2)),
      appear(level.find('snores')!),
    ];
  }
}
