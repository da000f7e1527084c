import { ref, Sprite } from '@/engine';
import { AnswersTry, GROUND_Y, Lively, Picture, Retort, Trigger } from '@/level/kit';
import { Chase } from './Chase';

/** Out of sight in the river; its place is that of the neck. */
export const Dragon = ({ x }: { x: number }) => (
  <node name="CC_nodeDragon" x={x} y={-450}>
    <Chase nodeBoat={ref('CC_nodeBoad')} />
    <node name="CC_nodeDragonVoice" x={-190} y={10} />
    <node>
      <Lively bob={6} sway={1} />
      <Picture path="2d/map128/dragonBody" anchorX={90 / 220} anchorY={460 / 480} />
      <node>
        <Lively sway={4} period={1.3} />
        <node name="CC_nodeDragonJaw" x={-12} y={-14} anchorX={0.9} anchorY={46 / 56}>
          <Sprite path="2d/map128/dragonJaw" />
        </node>
        <Picture path="2d/map128/dragonHead" anchorX={160 / 230} anchorY={54 / 170} />
      </node>
    </node>
  </node>
);

/** All that shows of the dragon lies on the bank, in the hero's way. */
export const Tail = ({ x }: { x: number }) => (
  <Trigger name="CC_nodeDragonTail" x={x} y={GROUND_Y} width={60} height={50}>
    <Picture path="2d/map128/tail" x={110} y={-70} anchorX={0.78} anchorY={0.12}>
      <Lively sway={1.5} period={1.4} />
      <AnswersTry />
      <Retort line="这是谁的尾巴？" by={ref('CC_nodeRole')} />
    </Picture>
  </Trigger>
);
