import { type NodeProps, Sprite } from '@/engine';

/** A node that shows a picture. What else it can do, or carries, are its children. */
export const Picture = ({ path, children, ...at }: NodeProps & { path: string }) => (
  <node {...at}>
    <Sprite path={path} />
    {children}
  </node>
);
