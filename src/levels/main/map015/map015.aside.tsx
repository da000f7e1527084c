import { backOut, call, color, delay, fadeIn, fadeOut, Label, on, tweenTo } from '@/engine';
import type { mapBase } from '@/level/bases/mapBase';
import { Aside, LeavesAtWin } from '@/level/kit';

const CREDITS = [
  '剧　终',
  '主演：一颗蛋',
  '反派：前面十四扇门',
  '本关的门：请假了',
  '特别鸣谢：标题',
  '感谢观看',
];

/** The credits of a play that isn't over. */
export const Credits = ({ x, y }: { x: number; y: number }) => (
  <>
    <node name="credits" x={x} y={y} opacity={0}>
      <Label text="" fontSize={38} outlineWidth={3} outlineColor={color('#7a4a73')} />
      <LeavesAtWin />
    </node>
    <TheEnd />
  </>
);

class TheEnd extends Aside {
  override during(level: mapBase) {
    const credits = level.find('credits')!;
    const show = (text: string) => [
      call(() => void (credits.getComponent(Label)!.text = text)),
      on(credits, fadeIn(0.3), delay(1), fadeOut(0.3)),
    ];
    return [delay(1), ...CREDITS.flatMap(show)];
  }

  /** There is a next stage, after all. */
  override atWin(level: mapBase) {
    const sign = level.find('sign')!;
    return [
      on(sign, tweenTo(0.15, { scaleX: 0 })),
      call(() => void (sign.getComponentInChildren(Label)!.text = '待续')),
      on(sign, tweenTo(0.4, { scaleX: 1 }).ease(backOut)),
    ];
  }
}
