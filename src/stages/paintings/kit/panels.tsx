import {
  BlockTouches,
  color,
  Label,
  type NodeProps,
  type PrefabChild,
  ref,
  Sprite,
} from '@/engine';
import { GameModel } from '@/framework';
import { Lively, Picture, StaysInSight } from '@/level/kit';
import { DEEP_BLUE, edges, INK, WHITE } from '@/shell/kit/pieces';
import { GameDragPropToTarget } from './GameDragPropToTarget';
import { propName } from './Secrets';

/* The panels at the lower edge. None may rise above 124 px, or it would hide the foot of the painting for good. */

/** Pixels of a panel that lie below the screen: its round corners. */
const SUNK = 30;
const SLOT = 84;
const SLOT_STEP = 94;
/** Opacity of what a prop leaves behind in its slot. */
const GHOST = 80;
const TAB = { width: 126, height: 48, step: 132 };
const CAPTIONS = ['任务一', '任务二', '任务三', '任务四', '任务五', '任务六'];

/** Entries side by side around the middle. */
const row = (count: number, step: number, entry: (x: number, index: number) => PrefabChild) =>
  Array.from({ length: count }, (_, i) => entry((i - (count - 1) / 2) * step, i));

const Panel = ({ name, width, height = 0, children }: NodeProps) => (
  <node name={`CC_LB_${name}`} y={-288}>
    <node name="bg" y={-SUNK} width={width} height={height + SUNK} anchorY={0}>
      <Sprite path="2d/ui/common/panelCream" type="sliced" insets={edges(36)} />
      <BlockTouches />
      <StaysInSight />
    </node>
    {children}
  </node>
);

const Tick = (place: NodeProps) => (
  <Picture name="done" path="2d/ui/common/badgeTick" active={false} {...place} />
);

const Slot = ({ x, children }: NodeProps) => (
  <node x={x} width={SLOT} height={SLOT}>
    <node width={SLOT} height={SLOT} color={color('#b4cde6')}>
      <Sprite path="2d/ui/common/panelInset" type="sliced" insets={edges(24)} />
    </node>
    {children}
    <Tick x={26} y={-24} />
  </node>
);

/** Where copies lie that edge a picture, in pixels. */
const EDGE = [
  [-1.5, -1.5],
  [-1.5, 1.5],
  [1.5, -1.5],
  [1.5, 1.5],
];

/** A picture with a dark edge: what is as pale as its slot is seen, too. */
const Edged = ({ picture }: { picture: string }) => (
  <node>
    {EDGE.map(([x, y]) => (
      <Picture path={picture} x={x} y={y} color={INK} />
    ))}
    <Picture path={picture} />
  </node>
);

interface Pictures {
  folder: string;
  count: number;
}

export const ThingPanel = ({ folder, count }: Pictures) => (
  <Panel name="nodeEasyModel" width={800} height={82}>
    <node name="CC_nodeTaskItems" y={26}>
      {row(count, SLOT_STEP, (x, i) => (
        <Slot x={x}>
          <Edged picture={`${folder}/task${i + 1}`} />
        </Slot>
      ))}
    </node>
  </Panel>
);

export const PropPanel = ({ folder, count }: Pictures) => (
  <Panel name="nodeDifficultyModel" width={720} height={82}>
    <node name="title" x={-240} y={26} color={DEEP_BLUE}>
      <Label text={'把物品拖到\n需要它的地方'} fontSize={26} lineHeight={34} />
    </node>
    <node name="CC_nodeDifficultyItems" x={102} y={26}>
      {row(count, SLOT_STEP, (x, i) => (
        <Slot x={x}>
          <Picture path={`${folder}/${propName(i)}`} opacity={GHOST} />
          <Picture name="arrow" path="2d/ui/common/arrow" y={76} active={false}>
            <Lively bob={10} period={0.8} />
          </Picture>
        </Slot>
      ))}
    </node>
    <node name="props" x={102} y={56}>
      {row(count, SLOT_STEP, (x, i) => (
        <Picture name={`for_${propName(i)}`} path={`${folder}/${propName(i)}`} x={x}>
          <GameDragPropToTarget
            taskId={i + 1}
            gameModel={GameModel.DIFFICULTY}
            dragTarget={ref(propName(i))}
          />
        </Picture>
      ))}
    </node>
  </Panel>
);

const Plate = ({ look, children, ...place }: NodeProps & { look: string }) => (
  <node width={TAB.width} height={TAB.height} {...place}>
    <Sprite path={`2d/ui/common/plate${look}`} type="sliced" insets={edges(22)} />
    {children}
  </node>
);

export const RiddlePanel = ({ riddles }: { riddles: string[] }) => (
  <Panel name="nodeOrdinaryModel" width={840} height={118}>
    <node name="CC_nodePageBtns" y={82}>
      {row(riddles.length, TAB.step, (x, i) => (
        <Plate name={`page${i + 1}`} look="Blue" x={x}>
          <node name="text" color={WHITE}>
            <Label text={CAPTIONS[i]} fontSize={25} />
          </node>
          <node name="pos" />
          <Tick x={52} y={18} />
          <node name="label" active={false}>
            <Label text={riddles[i]} />
          </node>
        </Plate>
      ))}
    </node>
    <Plate name="CC_nodePageSelected" look="Yellow">
      <node name="text" color={INK}>
        <Label fontSize={25} />
      </node>
    </Plate>
    <node name="CC_labelTaskDescribe" y={30} color={INK}>
      <Label fontSize={30} />
    </node>
    <node name="CC_nodeDone" x={320} y={30} color={color('#3f9c4a')} active={false}>
      <Label text="( 完成 )" fontSize={28} />
    </node>
  </Panel>
);
