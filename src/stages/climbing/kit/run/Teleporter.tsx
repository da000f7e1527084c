import { color, Label, Mask, type PrefabChild, ref, ScreenFixed, Sprite } from '@/engine';
import { Lively, Picture } from '@/level/kit';
import { LeavesAtWin } from '@/level/motion/LeavesAtWin';
import { GameTransfer } from './GameTransfer';

const TEXT_EDGE = color('#2f4a75');

/** Lies flat. Of whoever passes, only what is on the side that it `shows` can be seen. */
const Portal = ({ name, shows }: { name: string; shows: 'above' | 'below' }) => (
  <node name={name} zIndex={10}>
    {[1, 2].map((frame) => (
      <node name={`sprite${frame}`} angle={90} scaleX={0.45} scaleY={1.1}>
        <Sprite path={`2d/game/common/portal${frame}`} />
      </node>
    ))}
    <node name="nodeMask" width={300} height={400} anchorY={shows === 'above' ? 0 : 1}>
      <Mask />
      <node name="roleParent" />
    </node>
  </node>
);

interface ButtonProps {
  name: string;
  picture: string;
  text: string;
  children?: PrefabChild;
}

const Button = ({ name, picture, text, children }: ButtonProps) => (
  <node name={name} width={104} height={110} zIndex={900}>
    <ScreenFixed />
    <LeavesAtWin />
    <Picture path={`2d/game/climbing/${picture}`} />
    <node y={-21}>
      <Label text={text} fontSize={22} outlineWidth={2} outlineColor={TEXT_EDGE} />
    </node>
    {children}
  </node>
);

/** The mark, the two portals and the two buttons. The level puts the buttons beside the jump pad. */
export const Teleporter = () => (
  <>
    <node name="teleportMark">
      <Picture path="2d/game/climbing/beacon" y={-10} anchorY={0}>
        <Lively breathe={0.04} period={1.4} />
      </Picture>
    </node>
    <Portal name="portalEnter" shows="above" />
    <Portal name="portalCome" shows="below" />
    <Button name="CC_nodeBtnSet" picture="btnMark" text="标记" />
    <Button name="CC_nodeBtnTransfer" picture="btnTeleport" text="传送">
      <node name="labelTransferCount" x={32} y={32}>
        <Label text="2" fontSize={21} />
      </node>
    </Button>
    <node name="CC_nodeTransfer">
      <GameTransfer
        nodeRole={ref('CC_nodeRole')}
        nodeTeleporter={ref('teleportMark')}
        nodeBtnSet={ref('CC_nodeBtnSet')}
        nodeBtnTransfer={ref('CC_nodeBtnTransfer')}
        labelTransferCount={ref('labelTransferCount', Label)}
        nodeEnter={ref('portalEnter')}
        nodeCome={ref('portalCome')}
      />
    </node>
  </>
);
