import { moveTo, on, quadOut, until } from '@/engine';
import { Aside, GROUND_Y, lastWord, overlaps, play, say, setBodily, vanish } from '@/level/kit';
import type { map067 } from './map067';

const AT_THE_DOOR = { x: 290, y: GROUND_Y + 6 };

/** Wherever the player has put the god, he comes and tells what he thinks of his part in this. */
export class Complaint extends Aside {
  override during({ nodeRole: hero, nodeFoothold, nodeRiverGodKeyWater }: map067) {
    const { god, figure } = nodeRiverGodKeyWater;
    return [
      until(() => overlaps(hero, god) && !nodeFoothold.active),
      say(figure, '我的云不载人！'),
    ];
  }

  override atWin(level: map067) {
    const bPlug = level.nodeRainBow.active;
    const visit = bPlug ? level.nodeRiverGodMonsterWater : level.nodeRiverGodKeyWater;
    const { god, figure, offers } = visit;
    const line = bPlug ? '堂堂河神……\n就当个瓶塞？！' : '堂堂河神……\n就当块垫脚石？！';
    setBodily(god, false);
    return [
      vanish(...offers),
      on(god, moveTo(0.7, AT_THE_DOOR.x, AT_THE_DOOR.y).ease(quadOut)),
      play(figure, 'anger'),
      lastWord(figure, line, { at: { x: -56, y: 70 }, toThe: 'left' }),
    ];
  }
}
