import {
  all,
  delay,
  forever,
  meanwhile,
  moveBy,
  moveTo,
  on,
  rotateBy,
  rotateTo,
  Sprite,
  seq,
  sineOut,
  until,
} from '@/engine';
import { Aside, cutScene, fling, onTapOrPull, say } from '@/level/kit';
import type { map085 } from './map085';

/** Where the lower fan hovers in the end, seen from the door. */
const HOLIDAY = { x: -165, y: 100 };

/** An umbrella holds off no wind, but goes with it. */
export class Umbrella extends Aside {
  override during(level: map085) {
    const umbrella = level.find('umbrella')!;
    const open = () => {
      umbrella.getComponentInChildren(Sprite)!.path = '2d/map085/umbrellaOpen';
      cutScene(
        level,
        on(umbrella, moveBy(0.3, 0, 30)),
        fling(umbrella, { seconds: 1.2 }),
        delay(0.4),
        say(level.nodeRole, '风没挡住，\n还赔了把伞！'),
      );
    };
    onTapOrPull(umbrella, open);
    return [];
  }
}

/** A fan that has blown all day catches a cold, and takes its holiday. */
export class TiredFan extends Aside {
  override during(level: map085) {
    const { nodeRole: hero, _role: role, nodeWindSprite2: fan } = level;
    return [
      meanwhile(
        until(() => role.bMoving && hero.x > -150),
        delay(4),
        until(() => role.bMoving && role.velocity.x < 0),
        say(hero, '我往前走，\n怎么像在倒车？', { hold: 1.6 }),
      ),
      until(() => level._bSwitchClosed && hero.x > -10),
      say(fan.node, ['阿——嚏！', '抱歉，吹着凉了'], { hold: 0.8 }),
    ];
  }

  override atWin({ nodeDoorEnd: door, nodeWindSprite2 }: map085) {
    const { node: fan } = nodeWindSprite2;
    fan.zIndex = 1;
    fan.find('nodeStop')!.runAction(forever(rotateBy(0.4, 360)));
    return [
      on(fan, all(rotateTo(0.5, -90), moveBy(0.5, 0, 30))),
      on(fan, moveTo(1.2, door.x + HOLIDAY.x, door.y + HOLIDAY.y).ease(sineOut)),
      on(fan, forever(seq(moveBy(0.6, -25, 12), moveBy(0.6, 25, -12)))),
    ];
  }
}
