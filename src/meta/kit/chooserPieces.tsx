import { BlockTouches, Label, type PrefabChild, Sprite } from '@/engine';
import { ScleableButton } from '@/framework';
import { Card, DEEP_BLUE, INK, RoundButton, WHITE } from '@/shell/kit/pieces';
import { RoundWindow } from '@/shell/kit/RoundWindow';

/*
 * What choosers are made of.
 */

/** Four clouds that drift behind the doors. */
export const Clouds = () => (
  <node name="CC_nodeCloudParent">
    {[
      { x: -400, y: 200, picture: 'cloud1' },
      { x: 120, y: 236, picture: 'cloud2' },
      { x: 420, y: 130, picture: 'cloud1' },
      { x: -140, y: 60, picture: 'cloud2' },
    ].map(({ x, y, picture }) => (
      <node x={x} y={y}>
        <Sprite path={`2d/game/bg/${picture}`} />
      </node>
    ))}
  </node>
);

const PageButton = ({
  side,
  x,
  edge = '',
}: {
  side: 'Left' | 'Right';
  x: number;
  edge?: string;
}) => (
  <node name={`CC_${edge}nodeBtn${side}`} x={x}>
    <node name={`CC_button${side}`} width={96} height={120}>
      <node name={`CC_sprite${side}`} scaleX={x < 0 ? -1 : 1}>
        <Sprite path="2d/ui/choose/page" />
      </node>
      <ScleableButton />
    </node>
  </node>
);

/** Turns the pages; the doors stand between. */
export const Pages = () => (
  <node name="pages">
    <node name="CC_nodePage" />
    <PageButton side="Left" x={-448} edge="LL_" />
    <PageButton side="Right" x={448} edge="LR_" />
  </node>
);

/** At the edge of the screen, or where it is put on a card; so is the next. */
export const CloseButton = ({ x, y }: { x?: number; y?: number }) =>
  x === undefined ? (
    <RoundButton name="CC_LLT_buttonClose" picture="btnBack" x={-468} y={242} />
  ) : (
    <RoundButton name="CC_buttonClose" picture="btnClose" x={x} y={y} />
  );

export const ActivityButton = ({ x, y }: { x?: number; y?: number }) => (
  <node
    name={x === undefined ? 'CC_LLB_buttonAdvActivity' : 'CC_buttonAdvActivity'}
    x={x ?? -458}
    y={y ?? -226}
    width={84}
    height={90}
  >
    <node y={6} scale={0.88}>
      <Sprite path="2d/ui/hub/activity" />
    </node>
    <ScleableButton />
    <node y={-34}>
      <Label text="活动" fontSize={20} outlineWidth={3} outlineColor={DEEP_BLUE} />
    </node>
  </node>
);

interface WorldProps {
  name: string;
  text: string;
  x: number;
  /** Its stages are shown now. */
  on: boolean;
}

/** Changes to another world. */
const WorldButton = ({ name, text, x, on }: WorldProps) => (
  <node name={name} x={x} width={200} height={66}>
    <Sprite
      path={`2d/ui/choose/world${on ? 'On' : ''}`}
      type="sliced"
      insets={{ left: 33, right: 33, top: 0, bottom: 0 }}
    />
    <ScleableButton />
    <node y={4} color={on ? INK : WHITE}>
      <Label text={text} fontSize={28} />
    </node>
  </node>
);

/** What a chooser of a world has around its doors. */
export const WorldRim = ({ isMirror = false }) => (
  <>
    <node name="CC_LT_worlds" y={240}>
      <WorldButton name="CC_buttonStage" text="大冒险故事" x={-108} on={!isMirror} />
      <WorldButton name="CC_buttonStageMirror" text="镜中世界" x={108} on={isMirror} />
      <node name="CC_nodeBottomStage" />
    </node>
    <CloseButton />
    <ActivityButton />
    <node name="CC_LRT_nodeTitleBar" x={400} y={246} />
    <node name="CC_nodeTouchMask" width={1600} height={1000}>
      <BlockTouches />
    </node>
  </>
);

/** A window onto the doors, for choosers that leave the screen's rim to the hub. */
export const ChooserCard = ({ path, children }: { path: string; children?: PrefabChild }) => (
  <Card name="card" width={980} height={556}>
    <node name="window" width={952} height={526} y={3}>
      <RoundWindow />
      <node>
        <Sprite path={path} />
      </node>
      {children}
      <node name="CC_nodePage" />
      <PageButton side="Left" x={-428} />
      <PageButton side="Right" x={428} />
    </node>
  </Card>
);

/** The name of the kind, at the top of the screen. */
export const Heading = ({ text = '', x = 0 }) => (
  <node name="CC_labelTitle" x={x} y={234}>
    <Label text={text} fontSize={46} outlineWidth={6} outlineColor={DEEP_BLUE} />
  </node>
);
