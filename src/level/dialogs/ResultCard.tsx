import { color, Label, Layout, type PrefabChild, Sprite } from '@/engine';
import { WIN_WINDOW } from '@/level/measures';
import { Confetti } from '@/shell/kit/Confetti';
import { PopIn } from '@/shell/kit/PopIn';
import { Card } from '@/shell/kit/pieces';
import { Rays } from '@/shell/kit/Rays';
import { RoundWindow } from '@/shell/kit/RoundWindow';

const BANNERS = {
  won: { picture: '2d/ui/dialog/win', edge: color('#2e7d4f') },
  lost: { picture: '2d/ui/dialog/lose', edge: color('#565f73') },
};

interface ResultCardProps {
  end: keyof typeof BANNERS;
  title: string;
  /** What is seen in the card's window. */
  picture: PrefabChild;
  /** What sits on the card's frame. */
  corner?: PrefabChild;
  /** They stand in a row below the card. */
  buttons: PrefabChild;
  /** What stands beside the card, and moves with it. */
  children?: PrefabChild;
}

/**
 * The look of a `ResultDialog`. Everything stays in the upper part: the lower one may belong to a banner. What a win
 * shows springs up when the dialog says so.
 */
export const ResultCard = ({ end, title, picture, corner, buttons, children }: ResultCardProps) => (
  <>
    <node name="CC_nodeBg" active={end === 'lost'}>
      {end === 'won' && <Confetti />}
    </node>
    <node name="CC_nodeWhole" active={end === 'lost'}>
      {end === 'won' && <Rays y={60} scale={1.7} />}
      <Card y={34} width={560} height={290}>
        <PopIn after={0} from={0.7} />
        <node name="CC_nodeSimple" {...WIN_WINDOW}>
          <RoundWindow />
          {picture}
        </node>
        {corner}
      </Card>
      <node name="banner" y={190}>
        <PopIn after={0.15} />
        <Sprite path={BANNERS[end].picture} />
        <node name="CC_labelContent" y={5} width={300} height={76}>
          <Label
            text={title}
            fontSize={58}
            overflow="shrink"
            outlineWidth={5}
            outlineColor={BANNERS[end].edge}
          />
        </node>
      </node>
      <node name="buttons" y={-108} width={760} height={76}>
        <PopIn after={0.3} />
        <Layout gapX={20} align="center" />
        {buttons}
      </node>
      {children}
    </node>
  </>
);
