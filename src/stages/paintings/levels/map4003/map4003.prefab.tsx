import { BeforeAndAfter, Painting, Part } from '@/stages/paintings/kit/Painting';

export const map4003 = (
  <Painting
    name="map4003"
    title="桥"
    frame="Silk"
    things={[
      [576, 984, 64, 64], // oyster
      [440, 730, 64, 64], // anchor
      [842, 672, 64, 64], // basket
      [1500, 980, 68, 68], // turtle
      [594, 228, 66, 66], // wind chime
      [150, 870, 72, 72], // fishing pole
      [1692, 968, 64, 64], // frog
      [1624, 414, 64, 64], // folding hand fan
    ]}
    riddles={[
      // a rower asleep at his oar
      { text: '找到工作时偷懒的Quibbet', at: [940, 910, 84, 100] },
      // a beauty of old times
      { text: '找到古代美女', at: [900, 206, 90, 112] },
      // he stands higher than all
      { text: '找到站的最高的Quibbet', at: [370, 92, 76, 80] },
      // father, mother and child
      { text: '找到幸福的一家三口', at: [1590, 738, 160, 96] },
      // a crab
      { text: '找到最横行霸道的家伙', at: [650, 1040, 66, 66] },
      // a girl with two candy pigtails
      { text: '找到甜甜的双马尾', at: [226, 984, 104, 96] },
    ]}
    places={[
      // a ball for the player who has none
      { at: [190, 470, 110, 120] },
      // a hammer for the leaking boat
      { at: [1230, 770, 190, 110], parts: <BeforeAndAfter picture="2d/map4003/place10" /> },
      // a fish for the hungry cat
      {
        at: [1704, 560, 110, 100],
        parts: (
          <>
            <BeforeAndAfter picture="2d/map4003/place11" />
            <Part picture="2d/map4003/place11Wish" />
          </>
        ),
      },
      // an umbrella for the wet one
      { at: [1480, 408, 100, 170], parts: <BeforeAndAfter picture="2d/map4003/place12" /> },
      // a candle for the sky lantern
      { at: [400, 1010, 90, 96], parts: <BeforeAndAfter picture="2d/map4003/place13" /> },
    ]}
  />
);
