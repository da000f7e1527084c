/*
 * Builds a dialog of victory that is really a blind in front of a second, smaller world. Behind
 * the panel lie a stage and the empty places into which the map052 class moves ground, exit, key
 * and hero once the panel is pulled. All of it stays hidden until that class activates
 * CC_nodeDialog, darkens the mask from opacity 0 and plays the opening clip.
 */
import { Animation, BlockTouches, color, Label, Skeleton, Sprite } from '@/engine';
import { FalseDoor, Lively, Picture } from '@/level/kit';
import { Card, edges, RoundButton } from '@/shell/kit/pieces';
import { Rays } from '@/shell/kit/Rays';
import { RoundWindow } from '@/shell/kit/RoundWindow';
import { Backstage, Scenery } from './Backstage';

/**
 * The frame and the panel's card both take these measures, so the closed panel covers the frame
 * exactly. The panel's own node is 110 px taller, 410 in all, and so reaches 55 px below the card,
 * where the ring hangs.
 */
const CARD = { y: 20, width: 560, height: 300 };
/**
 * Leaves a border of 18 px on each side, which makes 524 by 264.
 */
const WINDOW = { width: CARD.width - 36, height: CARD.height - 36 };

/** The picture of a win, but its door is locked. */
const Celebration = () => (
  <node {...WINDOW}>
    <RoundWindow />
    <Picture path="2d/game/bg/meadow" y={-4} scale={0.58} />
    <Picture path="2d/game/ground/ground640" y={-72} width={540} height={280} anchorY={1} />
    <FalseDoor look="doorLocked" x={-150} y={-72} />
    <node x={20} y={-74} scale={1.3}>
      <Skeleton path="skeleton/quibbet" animation="dance" />
    </node>
    <node x={WINDOW.width / 2} y={-WINDOW.height / 2} anchorX={1} anchorY={0}>
      <Sprite path="2d/map052/dogEar" />
    </node>
  </node>
);

/** The front of the card. It is a roller blind, as its ring and its loose corner tell. */
const Panel = () => (
  <node name="CC_nodeDialogDrag" y={CARD.y} width={CARD.width} height={CARD.height + 110}>
    <Picture path="2d/map052/pull" x={-200} y={-CARD.height / 2 + 6} anchorY={1}>
      <Lively sway={8} period={1.6} />
    </Picture>
    <Card width={CARD.width} height={CARD.height} />
    <Celebration />
    <Picture path="2d/ui/dialog/win" y={160} scaleX={1.15} />
    <node y={154}>
      <Label text="胜利（了吗？）" fontSize={46} outlineWidth={5} outlineColor={color('#2e7d4f')} />
    </node>
    <node name="goOn" y={-128} width={240} height={72}>
      <Sprite path="2d/ui/common/buttonGreen" type="sliced" insets={edges(28)} />
      <node name="CC_labelGoOn" y={3}>
        <Label text="继续游戏" fontSize={34} />
      </node>
    </node>
  </node>
);

/**
 * The panel comes after the stage and the backstage so that it covers both, and the close button
 * after the panel so that it stays in view.
 */
export const FakeDialog = () => (
  <node name="CC_nodeDialog" active={false}>
    <node name="CC_nodeDialogMask" width={2400} height={1600} color={color('#000000')} opacity={0}>
      <Sprite path="2d/ui/common/singleColor" />
      <BlockTouches />
    </node>
    <node name="CC_nodeConfetti" />
    <node name="CC_nodeDialogWhole">
      <Animation />
      <Rays y={60} scale={1.7} />
      <Card {...CARD}>
        <node {...WINDOW}>
          <RoundWindow />
          <Scenery />
        </node>
      </Card>
      <Backstage />
      <Panel />
      <RoundButton name="CC_buttonClose" picture="btnClose" x={262} y={CARD.y + 132} />
    </node>
  </node>
);
