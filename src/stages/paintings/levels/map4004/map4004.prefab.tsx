import { BeforeAndAfter, Painting, Part, spanOf } from '@/stages/paintings/kit/Painting';

export const map4004 = (
  <Painting
    name="map4004"
    title="记忆的永恒"
    frame="Gold"
    things={[
      { at: [1547, 752, 40, 60], says: '该我走了？\n我只会漏' }, // hourglass not done
      { at: [830, 912, 64, 64], says: '我出发的时候，\n还是昨天' }, // snail
      { at: [1011, 324, 46, 64], says: '今天我当帆' }, // butterfly
      { at: [132, 266, 66, 66], says: '我先看见你的' }, // telescope
      { at: [244, 862, 64, 64], says: '我兼职当指针' }, // old key
      { at: [818, 740, 64, 64], says: '嘘，\n我是一根睫毛' }, // feather
      { at: [1460, 331, 50, 48], says: '山里有海，\n信不信？' }, // spiral shell
      { at: [1140, 44, 64, 64], says: '今晚的月亮\n有点酥' }, // croissant
    ]}
    riddles={[
      // a kitten in a drawer
      { text: '躲起来的小猫', at: [370, 684, 84, 70], says: '喵，\n这抽屉我租的' },
      // two who clink their glasses
      { text: '干杯', at: [880, 1026, 160, 90], says: '干杯！\n……是果汁' },
      // he has let himself fly
      { text: '找到放飞自我的Quibbet', at: [930, 120, 120, 100], says: '上班？\n不去了！' },
      // three brothers, arm in arm
      { text: '哥仨好', at: [1650, 924, 190, 96], says: '我们仨，\n谁是老大？' },
      // midnight, when the old year meets the new
      { text: '新旧交替之时', at: [326, 926, 76, 84], says: '新年快乐！\n每天两次' },
      // one of the penguins is none
      {
        text: '找到假装融入集体的Quibbet',
        at: [1038, 460, 54, 72],
        says: '就差一双\n不怕冷的脚',
      },
    ]}
    places={[
      // a pump for the flat tyre
      {
        at: [1400, 990, 200, 120],
        wish: '胎瘪了，\n我也瘪了',
        thanks: '嘿咻！嘿咻！',
        parts: (
          <>
            <Part picture="2d/map4004/tyreFlat" name="luntai1" x={-56} y={-30} />
            <Part picture="2d/map4004/tyreFull" name="luntai2" x={-56} y={-30} active={false} />
            <node name="daqitong" y={-16} active={false}>
              <Part picture="2d/map4004/pumpHandle" y={4} />
              <Part picture="2d/map4004/pump" />
            </node>
            <Part picture="2d/map4004/driverSad" name="ren1" x={62} y={-10} />
            <Part picture="2d/map4004/driverHappy" name="ren2" x={62} y={-10} active={false} />
          </>
        ),
      },
      // coffee for the sleepy one
      {
        at: [720, 1000, 130, 110],
        wish: '困……\n谁有咖啡？',
        thanks: '醒了！\n三天不用睡了！',
        parts: <BeforeAndAfter picture="2d/map4004/place10" />,
      },
      // a balloon for the bear left behind
      {
        at: [1560, 560, 84, 84],
        wish: '别人都飞走了……',
        thanks: '等等我！',
        parts: <BeforeAndAfter picture="2d/map4004/place11" />,
      },
      // a clock for the empty stand
      {
        at: [1300, 560, 100, 120],
        wish: '我是钟架，\n现在几点？',
        thanks: '两点，\n软软的两点',
        parts: <BeforeAndAfter picture="2d/map4004/place12" />,
      },
      // water for the wilted flower
      {
        at: [1010, 1000, 84, 110],
        wish: '渴……',
        thanks: '咕咚！\n再来一壶',
        parts: <BeforeAndAfter picture="2d/map4004/place13" />,
      },
    ]}
    crowd={[559, 428, 719, 447, 599, 581, 1639, 600, 550, 939, 1559, 1028, 1766, 1030]}
    extras={[
      {
        at: [109, 58, 120, 60],
        says: '整幅画里，\n就我最正常',
        more: [
          [560, 38, 96, 46],
          [759, 116, 130, 66],
          [1250, 160, 80, 40],
          [1620, 45, 130, 66],
        ],
      }, // a cloud
      {
        at: [1453, 377, 38, 46],
        says: '别戳我！\n小熊恐高',
        more: [
          [1543, 337, 38, 46],
          [1654, 386, 38, 46],
        ],
      }, // a balloon
      { at: [932, 464, 52, 60], says: '我没假装，\n我是真冷' }, // a penguin
      // in the sky
      { at: [54, 203, 56, 84], says: '敲门请先飞' }, // a door
      { at: [180, 172, 56, 44], says: '这树没叶子，\n房租便宜' }, // a bird
      {
        at: [228, 102, 50, 36],
        says: '今天有帽子雨，\n记得带头',
        more: [
          [559, 123, 52, 36],
          [680, 54, 52, 36],
          [1020, 202, 52, 36],
        ],
      },
      {
        at: [400, 38, 46, 34],
        says: '哪颗头是我的？',
        more: [
          [580, 220, 48, 36],
          [810, 39, 48, 36],
          [1310, 225, 48, 36],
          [1510, 53, 48, 36],
        ],
      }, // a hat
      { at: [332, 70, 48, 46], says: '我是真月亮，\n请勿食用' },
      { at: [475, 130, 48, 84], says: '脸呢？\n被风吹走了' }, // a hat above an apple
      { at: [662, 192, 46, 40], says: '云里水不多，\n够游' }, // a fish of cloud
      {
        at: [1080, 90, 40, 46],
        says: '我是月亮，\n不酥',
        more: [
          [1030, 35, 40, 42],
          [1203, 41, 40, 42],
          [1311, 40, 40, 42],
          [1185, 104, 40, 42],
          [1257, 84, 40, 42],
        ],
      },
      { at: [800, 244, 92, 84], says: '上面空气真好', more: [[1179, 212, 72, 64]] }, // an elephant on long legs
      { at: [1418, 64, 78, 68], says: '减肥成功，\n我飘起来了' }, // a whale
      { at: [1760, 110, 44, 46], says: '够不着吧？' }, // a banana
      {
        at: [411, 257, 110, 110],
        says: '太热了，\n我先瘫会儿',
        more: [
          [414, 540, 130, 150],
          [1197, 540, 72, 80],
          [1398, 544, 72, 80],
        ],
      }, // a clock
      { at: [1558, 176, 66, 90], says: '爬山爬到一半，\n化了' }, // another
      {
        at: [1369, 352, 40, 40],
        says: '我是石头花，\n不会出海',
        more: [
          [1419, 289, 40, 40],
          [1504, 299, 38, 40],
          [1416, 350, 38, 40],
          [1595, 320, 40, 40],
          [1689, 311, 40, 40],
        ],
      },
      // on the sea
      {
        at: [645, 332, 64, 56],
        says: '普通的船，\n无聊吧？',
        more: [
          [109, 340, 54, 54],
          [764, 346, 60, 60],
          [930, 318, 54, 54],
          [1099, 350, 64, 62],
        ],
      },
      {
        at: [330, 346, 54, 50],
        says: '只有翅膀，\n没有蝴蝶',
        more: [
          [540, 344, 60, 54],
          [850, 322, 54, 52],
        ],
      },
      { at: [968, 372, 60, 48], says: '差一点像，\n再看看隔壁', more: [[1059, 324, 50, 56]] },
      // on the beach
      { at: [300, 456, 84, 98], says: '别动，我在画你' }, // the painter
      { at: [90, 486, 110, 46], says: '搬家中，请勿围观' }, // ants
      { at: [640, 436, 70, 64], says: '沙滩有了，\n太阳化了' }, // a parasol
      { at: [880, 464, 52, 60], says: '我们是真企鹅，\n大概吧' },
      { at: [984, 464, 52, 60], says: '旁边这位，\n脸有点圆' },
      { at: [1114, 464, 96, 60], says: '别问我们，\n我们在拍合影' },
      { at: [1260, 424, 70, 84], says: '别化！别化！\n你又不是钟' }, // with an ice cream
      {
        at: [1440, 450, 46, 48],
        says: '起飞前，\n请系好蝴蝶结',
        more: [
          [1530, 411, 46, 48],
          [1640, 459, 46, 48],
        ],
      }, // a bear with a balloon
      { at: [1755, 432, 84, 96], says: '天上有香蕉？\n脖子不够长！' }, // a giraffe
      // the chest
      { at: [210, 572, 100, 50], says: '猫？不在这儿，\n只有袜子' },
      { at: [80, 580, 100, 52], says: '关着呢，\n里面没有猫', more: [[220, 690, 100, 52]] }, // drawers
      { at: [80, 676, 70, 44], says: '谁把我叠好\n放抽屉了？' }, // a cloud
      { at: [60, 810, 60, 60], says: '六点半，\n吃晚饭！', more: [[60, 900, 66, 66]] },
      { at: [330, 820, 66, 66], says: '新年？\n还早着呢' },
      {
        at: [410, 960, 74, 74],
        says: '我慢，但我稳',
        more: [
          [140, 831, 74, 74],
          [150, 930, 54, 54],
          [69, 1009, 66, 66],
          [240, 1009, 74, 74],
          [409, 850, 60, 60],
        ],
      },
      { at: [342, 1046, 54, 58], says: '今天化了，\n请假一天' },
      // the sleeper and who visits him
      { name: 'sleeper', at: [960, 722, 480, 230], says: '呼……\n再睡五分钟' },
      { at: [688, 715, 80, 170], says: '爬上去喊过了，\n喊不醒' }, // a ladder
      { at: [500, 722, 44, 60], says: '左右左！\n别踩队伍', more: [[545, 785, 40, 76]] }, // ants
      { at: [806, 566, 64, 64], says: '笑一个！\n……它睡着了' }, // with a camera
      { at: [600, 816, 60, 76], says: '跟着蚂蚁走，\n有糖吃' }, // with a magnifying glass
      { at: [1270, 704, 64, 96], says: '第一步，\n我想了三天' }, // he plays chess
      {
        at: [1350, 775, 40, 52],
        says: '我是城堡，\n不漏沙',
        more: [
          [1667, 730, 34, 50],
          [1514, 779, 36, 54],
          [1584, 786, 36, 56],
        ],
      },
      {
        at: [1490, 675, 42, 60],
        says: '小兵过河，\n河呢？',
        more: [
          [1361, 678, 42, 60],
          [1410, 750, 46, 64],
          [1480, 790, 46, 64],
          [1610, 714, 42, 58],
          [1689, 786, 46, 64],
          [1730, 680, 42, 60],
        ],
      },
      { at: [1700, 584, 66, 76], says: '抱一下？', more: [[1764, 616, 50, 54]] }, // a cactus
      // the lower edge
      { at: [1262, 985, 76, 110], says: '我有四个轮子，\n三个想走' }, // a car
      { at: [639, 915, 60, 76], says: '喂？\n这里是龙虾热线' },
      {
        at: [912, 914, 96, 46],
        says: '我是石头，\n比蜗牛快',
        more: [
          [560, 1044, 60, 36],
          [1149, 884, 60, 36],
        ],
      }, // beside the snail
      { at: [1088, 904, 50, 50], says: '太阳煎的' }, // a fried egg
      { at: [1112, 992, 100, 84], says: '我俩喝过了，\n它还没' }, // flowers beside the wilted one
      { at: [1660, 1040, 40, 44], says: '晒太阳，勿扰' }, // a lizard
    ]}
    actors={
      <Part
        name="eye"
        picture="2d/map4004/openEye"
        {...spanOf([816, 674, 150, 100])}
        active={false}
      />
    }
  />
);
