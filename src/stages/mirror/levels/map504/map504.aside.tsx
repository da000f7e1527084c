import { backOut, call, color, Label, meanwhile, put, scaleTo, seq, until } from '@/engine';
import { Aside, GROUND_Y, Lively, Picture, whenever } from '@/level/kit';
import { Fans } from '@/sets/encore';
import type { map504 } from './map504';

/** Pixels by which their words make room for the cards. */
const CARDS = 80;

/** Goes behind the fans, one card at each x. */
export const Jury = ({ at }: { at: number[] }) => (
  <node name="marks">
    {at.map((x) => (
      <node x={x} y={GROUND_Y + 56} scale={0}>
        <Picture path="2d/map504/card" anchorY={0}>
          <Lively sway={4} period={1.4} />
          <node y={90} color={color('#e8503f')}>
            <Label text="0" fontSize={42} />
          </node>
        </Picture>
      </node>
    ))}
    <Verdict />
  </node>
);

/** They cheer each jump of the first run, and mark those of the second. Full marks are for the exit alone. */
class Verdict extends Aside {
  override during(level: map504) {
    const fans = level.getComponentInChildren(Fans)!;
    const { _role: role } = level;
    let score = 0;
    const judge = (marks: number) => {
      score = marks;
      for (const card of level.find('marks')!.children) {
        card.getComponentInChildren(Label)!.text = String(score);
        card.runAction(seq(put({ scale: 0.6 }), scaleTo(0.3, 1).ease(backOut)));
      }
    };
    const cheer = (jump: number) =>
      whenever(
        () => level.enterCount === 0 && role.jumpCount >= jump,
        call(() => fans.onJump(jump)),
      );
    return [
      ...[1, 2, 3].map((jump) => meanwhile(cheer(jump))),
      until(() => level.enterCount === 1 && !level._bRoleLocked),
      call(() => (level.find('CC_nodeBubble')!.y += CARDS)),
      call(() => judge(3)),
      call(() => fans.cheer('分不够！\n再来一次！', { hold: 2 })),
      meanwhile(
        until(() => level.enterCount === 2),
        call(() => judge(10)),
        call(() => fans.cheer('满分！')),
      ),
      whenever(
        () => role.jumpCount > 0 && level.enterCount === 1,
        call(() => judge(Math.min(score + 1, 9))),
      ),
    ];
  }
}
