import { type NodeProps, Sprite } from '@/engine';

/** A picture and nothing else: a part of a thing, or scenery that answers no touch. */
export const Picture = ({ path, children, ...at }: NodeProps & { path: string }) => (
  <node {...at}>
    <Sprite path={path} />
    {children}
  </node>
);
