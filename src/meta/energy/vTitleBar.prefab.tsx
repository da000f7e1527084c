/*
 * Lays out a centred row of amounts from one template, Value, used once for each kind. The kind is
 * built into the node names, which have to agree with the fields that the view class binds.
 * Inactive plates stay in the tree, so those names exist for gold and diamonds too.
 */
import { Label, Layout, type PrefabChild, Sprite } from '@/engine';
import { ScleableButton } from '@/framework';

/**
 * Each end keeps 23 pixels unstretched, half the plate's height of 46; at a width of 180 the
 * middle stretches over 134.
 */
const PILL = { left: 23, right: 23, top: 0, bottom: 0 };

interface ValueProps {
  /**
   * Used as it stands in node names and in lower case in the icon path: 'Gold' gives CC_nodeGold
   * and icon_gold.
   */
  kind: 'Energy' | 'Gold' | 'Diamond';
  text: string;
  active?: boolean;
  /**
   * Goes inside the plate, after the button; energy puts its countdown here.
   */
  children?: PrefabChild;
}

/** An amount on its plate, and a plus sign that leads to more. */
const Value = ({ kind, text, active = true, children }: ValueProps) => (
  <node name={`CC_node${kind}`} width={180} height={46} active={active}>
    <Sprite path="2d/ui/hub/titleBar" type="sliced" insets={PILL} />
    <node name={`CC_nodeIcon${kind}`} x={-70}>
      <Sprite path={`2d/ui/common/icon_${kind.toLowerCase()}`} />
    </node>
    <node name={`CC_labelAmount${kind}`} x={4} width={78} height={36}>
      <Label text={text} fontSize={25} overflow="shrink" />
    </node>
    <node name={`CC_button${kind}`} x={72} width={56} height={60} scale={0.72}>
      <Sprite path="2d/ui/common/btnPlus" />
      <ScleableButton />
    </node>
    {children}
  </node>
);

/** Only energy counts in this game so far. */
export const vTitleBar = (
  <node name="vTitleBar">
    <node name="CC_layoutNode" width={560} height={46}>
      <Layout gapX={10} align="center" />
      <Value kind="Energy" text="10/10">
        <node name="CC_labelCountDownEnergy" x={0} y={-34}>
          <Label text="00:00" fontSize={20} outlineWidth={3} />
        </node>
      </Value>
      <Value kind="Gold" text="1000" active={false} />
      <Value kind="Diamond" text="1000" active={false} />
    </node>
  </node>
);
