import { Sprite } from '@/engine';

export const SIZE = 64;

export const Look = ({
  name,
  picture,
  shown,
}: {
  name: string;
  picture: string;
  shown: boolean;
}) => (
  <node name={name} active={shown}>
    <Sprite path={`2d/game/common/${picture}`} />
  </node>
);
