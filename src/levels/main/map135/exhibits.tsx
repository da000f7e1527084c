import { color, Label, type PrefabChild, ref, Sprite } from '@/engine';
import { AnswersTry, Area, Figure, Flicker, Lively, Picture, Retort } from '@/level/kit';
import { INK } from '@/shell/kit/pieces';
import { HidingPlace } from './HidingPlace';

/** Height of tables and pedestals. */
const TOP = 60;
/** What is hidden lands so far above `pos`. */
const LANDING = 10;

interface At {
  name: string;
  x: number;
}

const Look = ({ name = 'look', picture = '', y = -3, active = true }) => (
  <Picture name={name} path={`2d/map135/${picture}`} y={y} anchorY={0} active={active}>
    <AnswersTry />
  </Picture>
);

export const Table = ({
  picture,
  children,
  ...at
}: At & { picture: string; children: PrefabChild }) => (
  <Area {...at} width={90}>
    <Look picture={picture} />
    {children}
  </Area>
);

/** Something on a table that the hero can lift. */
export const Treasure = ({
  name,
  picture,
  children,
}: {
  name: string;
  picture: string;
  children?: PrefabChild;
}) => (
  <node name={name} y={TOP} width={76} height={60} anchorY={0}>
    {children}
    <Look picture={picture} y={0} />
  </node>
);

export const Steam = (at: At) => (
  <Picture path="2d/map135/steam" {...at} y={TOP + 34}>
    <Flicker every={0.1} />
  </Picture>
);

export const Gleam = ({ name = 'gleam', size = 0, active = true }) => (
  <node name={name} y={24} width={size} height={size} color={color('#fff3a8')} active={active}>
    <Sprite path="2d/ui/common/rays" />
    <Lively sway={25} breathe={0.06} />
  </node>
);

/** What goes in is still seen a little, behind it. */
export const Hedge = (at: At) => (
  <Area {...at} width={90}>
    <node name="pos" y={22} />
    <Look name="empty" picture="hedge" />
    <Look name="full" picture="hedgeFull" active={false} />
    <HidingPlace />
  </Area>
);

/** What goes in is seen no more. */
export const Locker = ({ open, shut, ...at }: At & { open: string; shut: string }) => (
  <Area {...at} width={80}>
    <Look name="empty" picture={open} />
    <Look name="full" picture={shut} active={false} />
    <node name="pos" y={6} />
    <HidingPlace bSwallows />
  </Area>
);

/** Its plaque tells what it is meant for. */
export const DisplayCase = ({
  number,
  meantFor,
  ...at
}: At & { number: number; meantFor: string }) => (
  <Area {...at} width={80}>
    <Look picture="pedestal" />
    <node x={-18} y={31} color={INK}>
      <Label text={String(number)} fontSize={28} />
    </node>
    <Picture path={`2d/map135/${meantFor}`} x={13} y={31} width={28} height={26} />
    <node name="pos" y={TOP + 5 - LANDING} />
    <Look name="empty" picture="glassOpen" y={TOP + 5} />
    <Look name="full" picture="glassShut" y={TOP + 5} active={false} />
    <HidingPlace bLow />
  </Area>
);

/** His area goes with him, and is wide enough for a thumb to find the button while he passes. */
export const Walker = ({ who, says, ...at }: At & { who: string; says: string }) => (
  <Area {...at} width={190} height={80}>
    <Figure who={who} y={0}>
      <Retort line={says} />
    </Figure>
  </Area>
);

/** A reward that only one in the house would work for. */
export const Reward = ({ name = 'reward', scale = 1, spread = 24, tint = '#ffffff', ...at }) => (
  <node name={name} {...at}>
    {[-1, 0, 1].map((place) => (
      <node x={place * spread} angle={place * 20} scale={scale} color={color(tint)}>
        <Sprite path="2d/map135/bone" />
      </node>
    ))}
  </node>
);

const Scoff = () => <Retort line={'赏三根骨头？\n谁为这个抓贼！'} by={ref('CC_nodeRole')} />;

export const WantedPoster = ({ x, y }: { x: number; y: number }) => (
  <Picture name="poster" path="2d/map135/poster" x={x} y={y} angle={-3}>
    <AnswersTry />
    <Scoff />
    <node y={55} color={color('#c8333a')}>
      <Label text="通缉" fontSize={27} />
    </node>
    <Figure who="thief" x={-2} y={-33} scale={0.74}>
      <Scoff />
    </Figure>
    <node x={-36} y={-54} color={INK}>
      <Label text="赏" fontSize={24} />
    </node>
    <Reward x={16} y={-54} scale={0.7} tint="#c98a5a" />
  </Picture>
);
