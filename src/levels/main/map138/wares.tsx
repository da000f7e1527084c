import { BoxCollider, Mask, RigidBody } from '@/engine';
import { LetHeroPass, Picture } from '@/level/kit';
import { Ware } from '@/sets/shop';

/** What the onlookers say to each thing on the block, by their numbers from the left. */
export const LINES = {
  durian: { 1: '好臭！', 4: '好香！', 7: '这刀看着不错啊！' },
  pumpkin: { 7: '我上我也行！', 2: '切这个谁不会啊？！' },
  pan: {},
  ingot: { 3: '切剩的我可以带走吗？', 6: '有点想买一把！' },
  garlic: { 7: '散了！散了！', 2: '这刀好菜！' },
  diamond: { 7: '这是钻石糖吧！', 1: '这成本有点高啊！', 4: '不要就给我啊！' },
  melon: { 1: '这瓜保熟吗？', 5: '不会是生瓜蛋子吧？' },
};

export type Kind = keyof typeof LINES;

export const itemOf = (kind: Kind) => <Ware name={kind} picture={`2d/map138/${kind}`} />;

/** The left (-1) or the right (1) half of a thing. */
export const halfOf = (kind: Kind, side: number) => (
  <node name="half" width={40} height={80}>
    <RigidBody gravityScale={2} />
    <BoxCollider width={28} height={40} friction={0.8} />
    <LetHeroPass />
    <Mask type="rect" />
    <Picture path={`2d/map138/${kind}`} x={-side * 20} />
  </node>
);
