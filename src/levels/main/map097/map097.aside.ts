import { backOut, delay, meanwhile, on, scaleTo, tweenTo, until } from '@/engine';
import { Aside, hush, say, vanish, whenever } from '@/level/kit';
import type { map097 } from './map097';

/** Pixels of the thermometer's column: as it is, while the unit blows for nothing, and when she is content. */
const MERCURY = { hot: 112, cooler: 62, cool: 24 };

/** She comments on what he brings her. Her temper heats the room faster than the unit cools it. */
export class HotTemper extends Aside {
  override during(level: map097) {
    const girl = level.nodeRoleGirl;
    const mercury = level.find('mercury')!;
    return [
      meanwhile(delay(0.6), say(girl, '好热啊！')),
      meanwhile(
        whenever(
          () => level._bOwnedIceCream,
          say(girl, '雪糕！\n快，跑起来！'),
          until(() => !level._bOwnedIceCream),
          say(girl, '就给我剩根棍儿？'),
        ),
      ),
      meanwhile(
        until(() => level._bClickWaterSwitch),
        say(girl, '就这点水？'),
      ),
      meanwhile(
        whenever(
          () => level._bAirConditionOpen && !level._bHasRemote,
          meanwhile(say(girl, ['别用手拍！\n遥控器呢？', '气得我更热了！'])),
          on(
            mercury,
            tweenTo(1.5, { height: MERCURY.cooler }),
            tweenTo(1.5, { height: MERCURY.hot }),
          ),
        ),
      ),
      until(() => level.nodeAirConditionSignal.active),
      hush(girl),
      vanish(level.find('heat')!),
      meanwhile(on(mercury, tweenTo(0.7, { height: MERCURY.cool }))),
      on(level.find('CC_nodeHeart')!, delay(0.3), scaleTo(0.3, 1.4).ease(backOut)),
    ];
  }
}
