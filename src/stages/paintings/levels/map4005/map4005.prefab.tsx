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
      { at: [560, 990, 76, 116], parts: <BeforeAndAfter picture="2d/map4005/place9" /> },
      // a plaster for the bump
      { at: [1250, 990, 96, 120], parts: <BeforeAndAfter picture="2d/map4005/place10" /> },
      // colours for the blank canvas
      {
        at: [130, 980, 96, 140],
        parts: (
          <>
            <BeforeAndAfter picture="2d/map4005/place11" />
            <Part picture="2d/map4005/visitorBored" x={96} y={-20} />
            <Part picture="2d/map4005/visitorGlad" x={96} y={-20} active={false} />
          </>
        ),
      },
      // the sun for the dark window
      { at: [1660, 130, 120, 132], parts: <BeforeAndAfter picture="2d/map4005/place12" /> },
      // a bottle for the crying baby
      { at: [900, 1000, 104, 116], parts: <BeforeAndAfter picture="2d/map4005/place13" /> },
    ]}
  />
);
