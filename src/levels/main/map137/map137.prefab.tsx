import { BoxCollider, Label, type PrefabChild, RigidBody, ref } from '@/engine';
import { NodeGroup } from '@/framework';
import {
  ActionButton,
  AnswersTry,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  Key,
  LetHeroPass,
  Level,
  LockedExit,
  Picture,
  Retort,
  Title,
} from '@/level/kit';
import { Heavy, Room } from '@/level/kit/rooms';
import { INK } from '@/shell/kit/pieces';
import { CODE, UPSIDE_DOWN } from './code';
import { GlassKey } from './GlassKey';

/** They end to the left of the safe, which has room for its words there. Between two a cabinet just fits. */
const GALLERY = { from: -350, apart: 190 };

/** A corner of the canvas looks out from behind its cabinet. */
const Cabinet = ({ index }: { index: number }) => (
  <node x={GALLERY.from + GALLERY.apart * index} y={62}>
    {/* Wider than it looks: its edge is all that there is to grip. */}
    <node name={`CC_nodeCanvas${index + 1}`} x={21} y={-3} width={124} height={100}>
      <Picture path="2d/map137/canvas" anchorY={42 / 96} angle={index === UPSIDE_DOWN ? 180 : 0}>
        <node color={INK}>
          <Label text={String(CODE[index])} fontSize={56} />
        </node>
      </Picture>
    </node>
    <Picture name={`CC_nodeGuiZi${index + 1}`} path={`2d/map137/cabinet${index + 1}`} zIndex={1} />
  </node>
);

interface ExhibitProps {
  number: number;
  x: number;
  /** To a finger. */
  words?: string;
  children?: PrefabChild;
}

const Exhibit = ({ number, x, words, children }: ExhibitProps) => (
  <node
    name={`CC_nodeProp${number}`}
    x={x}
    y={GROUND_Y}
    width={56}
    height={104}
    anchorY={0}
    group={NodeGroup.ball}
  >
    <RigidBody type="static" />
    <BoxCollider friction={1} />
    <LetHeroPass />
    <AnswersTry />
    {words !== undefined && <Retort line={words} />}
    <Picture path={`2d/map137/exhibit${number}`} y={-4} anchorY={0}>
      {children}
    </Picture>
    <Picture path="2d/map137/shards" y={-4} anchorY={0} active={false} />
  </node>
);

export const map137 = (
  <Level name="map137" place="museum" entry={false}>
    <Room picture="2d/map137/gallery" />
    <Ground place="livingRoom" />
    <Title text="离开艺术馆" y={175} />
    {/* Cabinets that have left their place run behind all canvases: what has been found stays in sight. */}
    <node name="rail" />
    {CODE.map((_, index) => (
      <Cabinet index={index} />
    ))}
    {/* Behind who goes through it. */}
    <LockedExit x={-430}>
      <Retort line={['锁着呢！\n光敲可出不去', '钥匙？馆长放在\n最保险的地方']} />
    </LockedExit>
    <Exhibit number={1} x={-280}>
      <Picture name="CC_nodeGlassKey" path="2d/map137/glassKey" y={75}>
        <GlassKey exhibit={ref('CC_nodeProp1')} />
      </Picture>
    </Exhibit>
    <Exhibit number={2} x={-140} words={'轻点！我比你\n爷爷还老'} />
    <Exhibit number={3} x={0} words={'看什么看？\n是我先看你的！'} />
    <Exhibit number={4} x={140} words={'我早算到\n你会来摸我'} />
    <Heavy
      name="CC_nodeBaoXiangXiang"
      x={370}
      width={90}
      height={90}
      gravityScale={3}
      hardFrom={400}
    >
      <Picture path="2d/map137/safe" anchorY={0} />
      <Picture path="2d/map137/safeOpen" anchorY={0} active={false} />
    </Heavy>
    <Key active={false} />
    <Picture name="CC_nodeKeyFalse" path="2d/game/common/keyRusty" active={false} />
    <Figure name="CC_nodeBaoAn" who="guard" x={-740} active={false} />
    <Figure name="CC_nodeGou" who="dog" x={-660} active={false} />
    <Hero x={245} />
    <ActionButton text="密码" />
  </Level>
);
