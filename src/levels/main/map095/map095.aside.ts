import { delay, forever, later, meanwhile, seq, until } from '@/engine';
import { registerTouchHandler } from '@/framework';
import { Aside, remark, say, wornBy } from '@/level/kit';
import type { map095 } from './map095';

/** His words leave the hat free for a finger. */
const ABOVE_HAT = { hold: 1.4, at: { x: 0, y: 150 } };

/** What he thinks of the dark, of lamps that find no door, and of a woolly hat. */
export class Grumbling extends Aside {
  override during(level: map095) {
    const { nodeRole: hero, nodeHang: hats, nodeDoorEnd: door, nodeLight: light } = level;
    const grumble = () => {
      const hat = wornBy(hero, 'maozi');
      if (!hat) return '好黑！\n我的脚呢？';
      return hat === hats[0] ? '帽子里噼里啪啦，\n好痒！' : '照来照去，\n全是石头';
    };
    const inTheDark = [until(() => level._bNight), later(() => say(hero, grumble(), ABOVE_HAT))];
    this._refuseHelp(level);
    return [
      meanwhile(
        until(() => level._bHatLeave),
        say(hero, '一头静电！\n我成电灯泡了', ABOVE_HAT),
        until(() => !light.active),
        say(door, '有灯了？\n那我不躲了~'),
      ),
      forever(seq(...inTheDark, delay(6))),
    ];
  }

  /** A hat that lies there can't be dragged onto his head. */
  private _refuseHelp(level: map095): void {
    const { nodeRole: hero, nodeHang: hats } = level;
    let bLying = false;
    for (const hat of hats)
      registerTouchHandler(hat, (event) => {
        if (event.name === 'began') bLying = hat !== wornBy(hero, 'maozi');
        if (event.isPull() && bLying && !level._bHatLeave) remark(hero, '别拽，\n我自己会戴！');
      });
  }
}
