import { BeforeAndAfter, Painting, Part } from '@/stages/paintings/kit/Painting';

export const map4005 = (
  <Painting
    name="map4005"
    title="格尔尼卡"
    frame="Gold"
    things={[
      [1180, 116, 64, 64], // light bulb
      [580, 320, 64, 64], // dove
      [1126, 1004, 64, 64], // scissors
      [712, 972, 64, 64], // rose
      [1206, 226, 64, 64], // candle
      [410, 560, 64, 64], // broken heart
      [1046, 622, 64, 64], // newspaper
      [408, 876, 64, 64], // musical notes
    ]}
    riddles={[
      // an umbrella held upside down in the rain
      { text: '找到错误的使用示范', at: [1360, 700, 100, 150] },
      // bubble tea
      { text: '什么比男朋友还甜', at: [668, 816, 76, 80] },
      // a cat, of sorts
      { text: '找到抽象的猫猫', at: [1376, 500, 96, 116] },
      // in love with his own looks
      { text: '找到最臭美的家伙', at: [1620, 980, 130, 116] },
      // a busker
      { text: '找到街头艺术家', at: [380, 980, 110, 130] },
      // one who drills into the tip of a horn
      { text: '钻一下牛角尖', at: [472, 112, 130, 90] },
    ]}
    places={[
      // a flower for the empty vase
      {
        at: [560, 990, 76, 116],
        wish: '我是花瓶，\n不是摆设',
        parts: <BeforeAndAfter picture="2d/map4005/place9" />,
      },
      // a plaster for the bump
      {
        at: [1250, 990, 96, 120],
        wish: '头上起了个包……',
        parts: <BeforeAndAfter picture="2d/map4005/place10" />,
      },
      // colours for the blank canvas
      {
        at: [130, 980, 96, 140],
        wish: '空白，也是一种艺术？',
        parts: (
          <>
            <BeforeAndAfter picture="2d/map4005/place11" />
            <Part picture="2d/map4005/visitorBored" x={96} y={-20} />
            <Part picture="2d/map4005/visitorGlad" x={96} y={-20} active={false} />
          </>
        ),
      },
      // the sun for the dark window
      {
        at: [1660, 130, 120, 132],
        wish: '天怎么还不亮？',
        parts: <BeforeAndAfter picture="2d/map4005/place12" />,
      },
      // a bottle for the crying baby
      {
        at: [900, 1000, 104, 116],
        wish: '哇——奶瓶！',
        parts: <BeforeAndAfter picture="2d/map4005/place13" />,
      },
    ]}
    extras={[
      // the bull
      { at: [315, 330, 220, 230], says: '没见过正脸和侧脸\n长在一起？' },
      // the horse
      { at: [790, 320, 200, 110], says: '我这牙，是画歪的' },
      // the eye in the lamp
      { at: [900, 110, 180, 110], says: '我看着呢，别乱点' },
      // a child on a swing
      { at: [568, 566, 84, 110], says: '再推高点！' },
      // a hen
      { at: [768, 862, 84, 84], says: '咯？\n三角形也能下蛋' },
      // the one with the candles
      { at: [1453, 309, 100, 120], says: '停电了，我来照亮' },
    ]}
  />
);
