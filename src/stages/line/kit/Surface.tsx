import { Component, Graphics, Label, Mask, type PrefabChild, ref, Sprite } from '@/engine';
import { screen } from '@/shell/frame/screen';
import { DEEP_BLUE, edges } from '@/shell/kit/pieces';
import { PhysicLine } from './PhysicLine';
import { PointsOut } from './PointsOut';

/** The player may draw wherever the frame reaches. */
class CoversFrame extends Component {
  override onEnable(): void {
    this.update();
  }

  override update(): void {
    this.node.setContentSize(screen.fullWidth, screen.fullHeight);
  }
}

interface SurfaceProps {
  x?: number;
  y?: number;
  /** Of a pad; without them it covers the screen. */
  width?: number;
  height?: number;
}

/** Where a stroke is drawn. The scene's lies over the whole level and takes every touch. */
export const Surface = (place: SurfaceProps) => (
  <node name="CC_nodePhysicLine" {...place}>
    <node name="ink">
      <Graphics />
      <Mask type="graphics" />
      <node name="pen" width={1024} height={576}>
        <Sprite sizeMode="custom" />
      </node>
    </node>
    <PhysicLine mask={ref('ink', Mask)} spritePen={ref('pen', Sprite)} />
    {!place.width && <CoversFrame />}
  </node>
);

/** A level's own surface, for `useOwnSurface`. Put what the player shall tap after it. */
export const OwnSurface = () => (
  <node name="CC_nodePhysicLineParent">
    <Surface />
  </node>
);

/** A sheet for the one stroke of `usePad`. The sheet is `CC_nodeLineAreaTips`, and goes when the level hides it. */
export const DrawingPad = ({
  caption,
  children,
  ...place
}: Required<SurfaceProps> & { caption: string; children?: PrefabChild }) => (
  <>
    <node name="CC_nodeLineAreaTips" {...place}>
      <Sprite path="2d/ui/common/panelDashed" type="sliced" insets={edges(30)} />
      <node y={place.height / 2 - 26} color={DEEP_BLUE}>
        <Label text={caption} fontSize={26} />
      </node>
      <PointsOut />
      {children}
    </node>
    <Surface {...place} />
  </>
);
