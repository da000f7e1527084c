import { color, Label, ref } from '@/engine';
import { EntryDoor } from '@/level/kit/doors/EntryDoor';
import { Costume } from '@/level/kit/things/Costume';
import { Figure } from '@/level/kit/things/Figure';
import { Prop } from '@/level/kit/things/Prop';
import { Wardrobe } from '@/level/kit/things/Wardrobe';
import { GROUND_Y } from '@/level/measures';
import { Doorkeeping } from './Doorkeeping';

/** What the hero can put on, and the x of each. */
export const Costumes = (at: Record<'door' | 'box' | 'bush' | 'son', number>) => (
  <node name="CC_nodeHangMapRoot">
    <Wardrobe />
    <Costume name="CC_nodeHangDoor" x={at.door}>
      <EntryDoor y={0} />
    </Costume>
    <Costume name="CC_nodeHang1" x={at.box}>
      <Prop picture="2d/game/doorkeeper/box" y={0} />
    </Costume>
    <Costume name="CC_nodeHang2" x={at.bush}>
      <Prop picture="2d/game/doorkeeper/bush" y={0} />
    </Costume>
    <Costume name="CC_nodeHangLittleMonster" x={at.son}>
      <Figure who="monster" y={0} scale={1.1} />
    </Costume>
  </node>
);

/** A big furball before his booth, who lets only doors pass. The level needs `Costumes`, too. */
export const Doorkeeper = ({ x }: { x: number }) => (
  <>
    <Prop picture="2d/game/doorkeeper/booth" x={x + 65}>
      <node y={167} color={color('#2b2340')}>
        <Label text="门卫" fontSize={30} />
      </node>
    </Prop>
    <node name="CC_nodeMonster" x={x} y={GROUND_Y} width={140} height={150} anchorY={0}>
      <Figure name="CC_nodeMonsterSpine" who="monster" y={0} scale={1.8} facesLeft />
      <Doorkeeping
        figure={ref('CC_nodeMonsterSpine')}
        wardrobe={ref('CC_nodeHangMapRoot', Wardrobe)}
        door={ref('CC_nodeHangDoor')}
        box={ref('CC_nodeHang1')}
        son={ref('CC_nodeHangLittleMonster')}
      />
    </node>
  </>
);
