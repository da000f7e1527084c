import {
  type Action,
  all,
  call,
  delay,
  fadeOut,
  jumpTo,
  later,
  type Node,
  on,
  rotateTo,
  seq,
  until,
} from '@/engine';
import { Aside, remark, sharksOf, splash } from '@/level/kit';
import { bodyOf, type LineLevel } from '@/stages/line/kit';

/** The x between the mouths of the orange pipe, the red one and the purple one. */
const ORANGE_TO = -250;
const RED_TO = -110;
/** Pixels by which the halves of a sign overlap. */
const SEAM = 12;
/** Of the piece that leaps out of the sea, back to its sign. */
const HOP = { after: 0.3, seconds: 0.55, height: 90 };
/** The paint comes off when he rattles up the pipe beside the door. */
const RISER = { from: 100, above: -220 };
const PEELING = 0.5;

/** Once he is in a pipe, the sea gives back what the sharks have bitten off its sign. */
export class SharksAtWork extends Aside {
  override during(level: LineLevel) {
    const { nodeRole: egg } = level;
    const the = (name: string) => level.find(name)!;
    const [painter, cook] = sharksOf(level.find('CC_nodeSharks'));
    const gloat = (shark: Node, line: string) =>
      seq(
        until(() => level.isDown),
        call(() => remark(shark, line, 2)),
      );
    const peel = seq(
      until(() => egg.x > RISER.from && egg.y > RISER.above),
      call(() => splash(egg)),
      on(the('coat'), fadeOut(PEELING)),
    );
    const ride = () => {
      if (egg.x < ORANGE_TO) {
        return all(
          mend(the('signOrange'), the('wordTooth')),
          gloat(painter, '直达门牙，\n没骗你呀~'),
        );
      }
      if (egg.x < RED_TO) return gloat(cook, '水煮蛋！\n火候刚好~');
      return all(mend(the('signPurple'), the('wordShark')), peel);
    };
    return [until(() => egg.active && !bodyOf(egg).enabled && !level.isDown), later(ride)];
  }
}

const mend = (sign: Node, piece: Node): Action => {
  const seam = { x: (sign.width + piece.width) / 2 - SEAM, y: 0 };
  const { x, y } = piece.parent!.convertToNodeSpaceAR(sign.convertToWorldSpaceAR(seam));
  const leap = all(jumpTo(HOP.seconds, x, y, HOP.height), rotateTo(HOP.seconds, 0));
  const begin = () => {
    piece.stopAllActions();
    splash(piece);
  };
  return seq(delay(HOP.after), call(begin), on(piece, leap));
};
