import { meanwhile, until } from '@/engine';
import { Aside, play, say } from '@/level/kit';
import type { map065 } from './map065';

/** Seconds of heat after which the hero complains. */
const HOT = 0.8;
/** Down here one sees who lives in the cellar. */
const DISCOVERY = -250;

/** The fire has a stoker, who takes offence. */
export class Stoker extends Aside {
  override during(level: map065) {
    const stoker = level.find('stoker')!;
    return [
      meanwhile(
        until(() => level._warmTime > HOT),
        say(level.nodeRole, '烫脚！底下在烧什么？'),
      ),
      until(() => level.getCameraNode().y < DISCOVERY),
      say(stoker, '咦？\n谁掀我屋顶？'),
      until(() => level._bOutFire),
      play(stoker, 'shengqi_idle'),
      say(stoker, '谁把我的火灭了！'),
    ];
  }
}
