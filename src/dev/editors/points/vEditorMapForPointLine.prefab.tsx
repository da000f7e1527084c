/*
 * Places the board between the entry list and the controls, and holds the templates from which
 * points and locks are cloned. Lines and points share one origin, so a point's position serves
 * both without conversion. The canvas comes before the points and is therefore drawn beneath them.
 */
import { color, Graphics, Label, Sprite } from '@/engine';
import { Backdrop, Caption } from '@/shell/debug/Frame';
import { PICTURES, PinBoard } from '@/stages/pointline/kit/YarnRoom';
import { EntryList, Field, SmallButton, Title } from '../kit/pieces';

/** Between list and menu. */
const DESK = { x: 72, y: -14, scale: 0.75 };
/** Of the points, on the board as the level has it. */
const ORIGIN = { x: -69, y: 37 };

/**
 * One hint for each mode, in the order in which the button goes through them.
 */
const HELP = '编辑：拖动端点，点两个端点连线   调试：点两个端点交换   上锁：点端点';

/**
 * Both are inactive, so a clone shows only once it is activated. The number's label sits in a
 * child node, where it is searched for.
 */
const Templates = () => (
  <>
    <node name="CC_nodePointTemp" active={false} width={60} height={60}>
      <Sprite path={`${PICTURES}/yarn_blue`} sizeMode="custom" />
      <node>
        <Label fontSize={26} outlineWidth={3} />
      </node>
    </node>
    <node name="CC_nodeLock" active={false} width={44} height={50}>
      <Sprite path="2d/ui/common/lock" sizeMode="custom" />
    </node>
  </>
);

/**
 * The count field takes two characters, so one press adds at most 99 points.
 */
export const vEditorMapForPointLine = (
  <node name="vEditorMapForPointLine">
    <Backdrop />
    <node {...DESK}>
      <PinBoard y={0} width={724} height={480}>
        <node {...ORIGIN}>
          <node name="CC_nodeCanvas">
            <Graphics lineWidth={4} strokeColor={color('#3d5a80')} />
          </node>
          <node name="CC_nodePoints" />
        </node>
      </PinBoard>
    </node>
    <Templates />
    <EntryList />
    <Title text="连线关卡地图编辑器" x={DESK.x} />
    <Caption name="CC_labelCurLevel" text="当前关卡：1" x={DESK.x} y={196} size={22} />
    <Caption text={HELP} x={DESK.x} y={-222} size={16} />
    <node name="CC_LRT_nodeControls" x={431}>
      <SmallButton name="CC_buttonShow" labelName="CC_labelShowText" text="显示" y={258} />
      <Caption text="端点数：" x={-34} y={-130} />
      <Field name="CC_nodeinput" maxLength={2} x={42} y={-130} width={64} />
      <SmallButton name="CC_buttonDebug" labelName="CC_labelDebugText" text="编辑" y={-190} />
    </node>
  </node>
);
