import { Component, Sprite } from '@/engine';
import { services } from '@/framework';

/** Keeps its node, a picture, as large as the frame, whatever the frame's shape. */
class Cover extends Component {
  override onLoad(): void {
    this.lateUpdate();
  }

  override lateUpdate(): void {
    const { fullWidth, fullHeight } = services.screen;
    const scale = Math.max(1, fullWidth / this.node.width, fullHeight / this.node.height);
    if (this.node.scaleX !== scale) this.node.scale = scale;
  }
}

export const Backdrop = ({ name = 'backdrop', path }: { name?: string; path: string }) => (
  <node name={name} width={1280} height={768}>
    <Sprite path={path} />
    <Cover />
  </node>
);
