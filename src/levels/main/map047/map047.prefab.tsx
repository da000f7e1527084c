import { color, Label, type PrefabChild } from '@/engine';
import { EntryDoor, ExitDoor, Figure, GROUND_Y, Ground, Hero, Level, Prop } from '@/level/kit';

/** Pixels from a costume's origin up to its hem: worn, it leaves his feet free. */
const HEM = 18;

/** Something to wear, around a picture that stands at y 0. */
const Costume = ({ name, x, children }: { name: string; x: number; children: PrefabChild }) => (
  <node name={name} x={x} y={GROUND_Y - HEM} width={96} height={100} anchorY={-HEM / 100}>
    <node y={HEM}>{children}</node>
  </node>
);

const Booth = () => (
  <Prop picture="2d/map047/booth" x={290}>
    <node y={167} color={color('#2b2340')}>
      <Label text="门卫" fontSize={30} />
    </node>
  </Prop>
);

export const map047 = (
  <Level name="map047" title="萌混过关" place="spring" entry={false}>
    <Ground name="CC_nodeGroud" />
    <Booth />
    <ExitDoor x={435} />
    <node name="CC_nodeMonster" x={225} y={GROUND_Y} width={140} height={150} anchorY={0}>
      <Figure name="CC_nodeMonsterSpine" who="monster" y={0} scale={1.8} facesLeft />
    </node>
    <node name="CC_nodeHangMapRoot">
      <Costume name="CC_nodeHangDoor" x={-440}>
        <EntryDoor y={0} />
      </Costume>
      <Costume name="CC_nodeHang1" x={-230}>
        <Prop picture="2d/map047/box" y={0} />
      </Costume>
      <Costume name="CC_nodeHang2" x={-105}>
        <Prop picture="2d/map047/bush" y={0} />
      </Costume>
      <Costume name="CC_nodeHangLittleMonster" x={20}>
        <Figure who="monster" y={0} scale={1.1} />
      </Costume>
    </node>
    <Hero x={-350} />
  </Level>
);
