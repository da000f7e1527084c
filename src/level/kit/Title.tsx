import { color, Label } from '@/engine';

/** The level's title, large in the sky. It is often a part of the trick. */
export const Title = ({ text = '', x = 0, y = 155, fontSize = 48 }) => (
  <node name="labelDesc" x={x} y={y}>
    <Label text={text} fontSize={fontSize} outlineWidth={5} outlineColor={color('#2f5f8f')} />
  </node>
);
