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
      { at: [190, 470, 110, 120], wish: '我的球呢？' },
      // a hammer for the leaking boat
      {
        at: [1230, 770, 190, 110],
        wish: '船在喝水！\n快想办法！',
        parts: <BeforeAndAfter picture="2d/map4003/place10" />,
      },
      // a fish for the hungry cat
      {
        at: [1704, 560, 110, 100],
        wish: '喵……\n我闻到鱼味了',
        parts: (
          <>
            <BeforeAndAfter picture="2d/map4003/place11" />
            <Part picture="2d/map4003/place11Wish" />
          </>
        ),
      },
      // an umbrella for the wet one
      {
        at: [1480, 408, 100, 170],
        wish: '全世界就我头上\n在下雨',
        parts: <BeforeAndAfter picture="2d/map4003/place12" />,
      },
      // a candle for the sky lantern
      {
        at: [400, 1010, 90, 96],
        wish: '灯不亮，飞不高',
        parts: <BeforeAndAfter picture="2d/map4003/place13" />,
      },
    ]}
    extras={[
      // ducks in a row
      { at: [900, 525, 200, 44], says: '别急，我们在等红灯' },
      // swans
      { at: [290, 806, 130, 96], says: '请叫我天鹅，谢谢' },
      // an angler
      { at: [1254, 566, 84, 92], says: '嘘……鱼在听' },
      // a cormorant
      { at: [193, 688, 70, 64], says: '鱼我抓，饭你吃？' },
      // a donkey
      { at: [1155, 264, 90, 64], says: '上桥容易下桥难' },
      // the dragon boat
      { at: [1350, 894, 110, 90], says: '嗷！\n……其实我是木头的' },
    ]}
  />
);
