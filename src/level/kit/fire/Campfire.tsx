import { GROUND_Y } from '@/level/measures';
import { AnswersTry } from '@/level/touch/AnswersTry';
import { Picture } from '../things/Picture';
import type { ThingProps } from '../things/ThingProps';
import { Flame } from './Flame';

/** Logs in a ring of stones. Its first child is the flame, to `ignite` and to `putOut`. */
export const Campfire = ({
  name = 'CC_nodeFire',
  y = GROUND_Y,
  lit = true,
  children,
  ...at
}: ThingProps & { lit?: boolean }) => (
  <node name={name} y={y} {...at} width={104} height={90} anchorY={0}>
    <Flame y={14} active={lit} />
    <Picture path="2d/game/fire/logs" y={-6} anchorY={0} />
    <AnswersTry />
    {children}
  </node>
);
