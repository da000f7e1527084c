import {
  backOut,
  color,
  fadeOut,
  Mask,
  meanwhile,
  moveTo,
  on,
  put,
  Sprite,
  scaleTo,
} from '@/engine';
import { Aside, appear, lastWord, sound } from '@/level/kit';
import { edges } from '@/shell/kit/pieces';
import { Drawing, Word } from '@/stages/words/kit';
import { PICTURE } from '@/stages/words/kit/sentence';
import type { map5014 } from './map5014';

const SHUTTER = 190;
/** A wild chase, by a snail's lights. */
const CHASE = { seconds: 3, x: -146 };

/** The camera at the roadside agrees with the snail, and the police is after them. */
class Chase extends Aside {
  override atWin(level: map5014) {
    const [flash, ticket, patrol] = ['flash', 'ticket', 'patrol'].map((name) => level.find(name)!);
    return [
      sound(SHUTTER),
      on(flash, put({ opacity: 255 }), fadeOut(0.35)),
      appear(ticket, patrol),
      meanwhile(on(patrol, moveTo(CHASE.seconds, CHASE.x, patrol.y))),
      on(ticket, put({ scale: 0 }), scaleTo(0.3, 1).ease(backOut)),
      lastWord(patrol, '那辆龟，\n靠边停！', { at: { x: 0, y: 86 }, toThe: 'right' }),
    ];
  }
}

export const SpeedTrap = () => (
  <>
    <Drawing picture="2d/map5014/speedCamera" x={-88} y={22} says={'我盯着呢，\n谁快拍谁！'} />
    <node name="ticket" x={-88} y={-54} angle={7} active={false}>
      <node width={164} height={142}>
        <Sprite path="2d/game/words/mount" type="sliced" insets={edges(20)} />
      </node>
      <node y={14} width={140} height={92} color={color('#a9def7')}>
        <Sprite path="2d/ui/common/singleColor" />
      </node>
      <Drawing picture="2d/map5014/turtle" y={2} scale={0.4} />
      <Drawing picture="2d/map5014/snail" x={-9} y={29} scale={0.44} />
      <Word text="超速 0.2！" y={-46} size={25} ink="#e4432e" />
    </node>
    <node {...PICTURE}>
      <Mask />
      <node name="patrol" x={-300} y={-78} active={false}>
        <Drawing picture="2d/map5014/patrol" scale={1.2} />
      </node>
    </node>
    <node name="flash" {...PICTURE} opacity={0}>
      <Sprite path="2d/ui/common/singleColor" />
    </node>
    <Chase />
  </>
);
