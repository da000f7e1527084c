import { Label, Mask, type PrefabChild, Sprite } from '@/engine';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  ActionButton,
  AnswersTry,
  ExitDoor,
  FlipBook,
  GROUND_Y,
  Ground,
  Hero,
  LastWord,
  Level,
  Picture,
  Prop,
  Title,
} from '@/level/kit';
import { Flame } from '@/level/kit/fire';
import { INK } from '@/shell/kit/pieces';
import { TOOLS } from './Decoys';
import { Heat } from './map129.aside';

const FIRE_X = 270;
/** Pixels of height that water is seen in, and how deep it goes into the grass. */
const SKY = 600;
const SOD = 8;

interface WaterProps {
  name?: string;
  picture: string;
  x?: number;
  y?: number;
  anchorX?: number;
  anchorY?: number;
  active?: boolean;
}

/** Running water: its picture, and the same a little stretched, in turn. */
const Water = ({ picture, anchorX = 0, anchorY = 0.5, ...at }: WaterProps) => (
  <node active={false} {...at}>
    <FlipBook />
    {[1, 1.07].map((scale) => (
      <node anchorX={anchorX} anchorY={anchorY} scaleX={scale} scaleY={2 - scale}>
        <Sprite path={`2d/map129/${picture}`} />
      </node>
    ))}
  </node>
);

/** What is in it ends at the grass. */
const AboveGround = ({ children }: { children: PrefabChild }) => (
  <node width={1600} height={SKY} anchorY={(SOD - GROUND_Y) / SKY}>
    <Mask type="rect" />
    {children}
  </node>
);

export const map129 = (
  <Level name="map129" place="farm" mirrored>
    <Title text="喷射战士" y={205} />
    <Ground />
    <ExitDoor x={436} msgId={GameMsgIds.map1} />
    <Prop picture="2d/map129/hay" x={FIRE_X}>
      <LastWord line={'火是灭了……\n可这全是口水！'} how={{ toThe: 'left' }} />
    </Prop>
    <node name="CC_nodeFire" x={FIRE_X} y={GROUND_Y}>
      <node name="CC_nodeFireArea" width={200} height={220} anchorY={0}>
        <AnswersTry />
      </node>
      <node name="CC_nodeFireSprite" y={20}>
        <Flame y={10} scale={2.3} />
        <Flame x={-62} y={-10} scale={1.2} />
        <Flame x={66} y={-10} scale={1.4} />
        <Flame x={136} y={-20} scale={0.8} />
        <Flame x={196} y={-20} scale={0.65} />
      </node>
    </node>
    <node name="CC_nodeMieHuoQi" y={GROUND_Y - 3} anchorX={0.4} anchorY={0}>
      <Sprite path="2d/map129/extinguisher" />
      <node x={37} y={101} color={INK}>
        <Label text="饮用水" fontSize={20} />
      </node>
    </node>
    <node name="CC_nodeLayer">
      {TOOLS.map(({ picture, x }, i) => (
        <Picture name={`CC_nodeProp${i + 1}`} path={picture} x={x} y={GROUND_Y + 28}>
          <AnswersTry />
        </Picture>
      ))}
    </node>
    <Hero x={-390} />
    <Water name="CC_nodeShuiZhuAni" picture="column" x={-40} y={-58} anchorX={0.5} anchorY={0} />
    {TOOLS.map(({ effect, water }) => (
      <Water name={`CC_${effect}`} picture={water} x={FIRE_X - 95} y={GROUND_Y + 50} />
    ))}
    <AboveGround>
      {/* Its box begins where the water has left his mouth, so that fire behind him stays dry. */}
      <node
        name="CC_nodePenquan"
        width={140}
        height={230}
        anchorX={1.36}
        anchorY={0.75}
        active={false}
      >
        <Water active picture="jet" x={-24} anchorX={1} anchorY={0.78} />
      </node>
    </AboveGround>
    <ActionButton name="CC_buttonHuDong" text="拿起" />
    <ActionButton name="CC_buttonZhuangShui" icon="2d/map129/iconDrop" text="装水" />
    <ActionButton name="CC_buttonMieHuo" icon="2d/map129/iconSpray" text="灭火" />
    <Heat />
  </Level>
);
