import { delay, forever, meanwhile, moveTo, on, put, seq, until } from '@/engine';
import { AnswersTry, Aside, GROUND_Y, Lively, overlaps, Picture, Retort, say } from '@/level/kit';
import type { map508 } from './map508';
import { UPSTAIRS } from './SwellingBalloon';

/** Heights between which it goes up again and again, and its px/s. */
const RISE = { from: -330, to: UPSTAIRS + 330, speed: 75 };

/** Shows from the start what a balloon is good for. */
export const Snail = ({ x }: { x: number }) => (
  <node name="snail" x={x} y={RISE.from} width={80} height={150} anchorY={0}>
    <Picture path="2d/map508/snail" anchorY={0}>
      <Lively sway={3} period={3.4} />
    </Picture>
    <AnswersTry />
    <Retort line={'爬了三年，\n不如飞一会儿~'} />
    <EverybodyFlies />
  </node>
);

class EverybodyFlies extends Aside {
  override during(level: map508) {
    const { nodeDoorEnd: door, nodeRole: hero, _role: role } = level;
    const snail = level.find('snail')!;
    const { from, to, speed } = RISE;
    const rise = moveTo((to - from) / speed, snail.x, to);
    const isSwollen = () => level.balloonsOn(door).some(({ _bBig }) => _bBig);
    const isTied = () => level.balloonsOn(role._body).length > 0;
    const isOnTiptoe = () => isTied() && hero.y < GROUND_Y + 10;
    return [
      meanwhile(on(snail, forever(seq(put({ y: from }), rise)))),
      meanwhile(until(isSwollen), say(door.node, '戳不破的，\n越戳越大~', { below: true })),
      meanwhile(
        until(isTied),
        delay(1.5),
        until(isOnTiptoe),
        say(hero, '踮起脚尖了！\n就差一点点……'),
      ),
      meanwhile(
        until(() => overlaps(hero, snail) && !isTied()),
        say(snail, '哎哟，客满了！', { toThe: 'right' }),
      ),
      until(() => level._bCameraMoved),
      delay(0.5),
      say(door.node, '哟，你也会飞？'),
    ];
  }
}
