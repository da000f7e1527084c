import { Figure, Picture } from '@/level/kit';
import { BeforeAndAfter, Painting } from '@/stages/paintings/kit/Painting';
import { StrayComesHome } from './map4001.aside';

export const map4001 = (
  <Painting
    name="map4001"
    title="市集"
    frame="Silk"
    things={[
      {
        name: 'kite',
        at: [1052, 190, 68, 68],
        says: '挂树上三天了，\n谁来救救我',
        parts: <BeforeAndAfter picture="2d/map4001/kite" />,
      },
      { at: [830, 154, 64, 64], says: '想开窗？\n先算算多少钱' }, // an abacus for a window
      { at: [1627, 280, 40, 64], says: '我脸不红，\n我是灯笼红' }, // red paper lantern
      { at: [459, 914, 42, 56], says: '我是鼓！\n不是桶！' }, // long drum
      { at: [630, 802, 64, 64], says: '别人吃我，\n他拿我当轮子' }, // a moon cake for a wheel
      { at: [579, 294, 40, 56], says: '别打开，\n是情书' }, // scroll
      { at: [832, 974, 60, 56], says: '新款帽子，\n冬天还冒热气' }, // a teacup for a hat
      { at: [1234, 972, 60, 60], says: '嘘，\n我在冒充竹笋' }, // panda
    ]}
    riddles={[
      // a durian among the melons
      { text: '找到很扎实的食物', at: [81, 660, 52, 64], says: '又扎手，又实在！' },
      // the furball in a vat
      { text: '找到躲猫猫的毛球怪', at: [636, 582, 76, 74], says: '哎呀！\n换你躲，我来找' },
      // a driver with his eyes on his phone
      { text: '不注意驾驶安全的Quibbet', at: [640, 728, 120, 80], says: '发完这条\n就看路！' },
      // an ice lolly that costs a fortune
      { text: '意想不到的夏日刺客', at: [1476, 562, 64, 96], says: '刺杀目标：\n你的钱包' },
      // the stoutest of all
      { text: '找到苗条的反义词', at: [1070, 1010, 124, 96], says: '苗条？\n那是我小时候' },
      {
        name: 'stray',
        text: '离群的家伙',
        at: [1220, 148, 76, 70],
        says: '上来容易，\n下去……咩？',
        parts: <Picture path="2d/map4001/sheep" />,
      },
    ]}
    places={[
      // a wheel for the cart
      {
        at: [330, 770, 190, 130],
        wish: '少个轮子，走不了',
        thanks: '四平八稳！',
        parts: <BeforeAndAfter picture="2d/map4001/place9" />,
      },
      // a carrot for the hungry horse
      {
        at: [1370, 770, 130, 110],
        wish: '饿得跑不动了……',
        thanks: '萝卜！别跑！',
        parts: <Figure who="horse" x={-22} y={-54} />,
      },
      // a cage for the empty hook
      {
        at: [1124, 540, 72, 90],
        wish: '第四只鸟说，\n它去买笼子了',
        thanks: '四只到齐，\n可以合唱了',
      },
      // water for the burning hay
      {
        at: [1690, 770, 110, 130],
        wish: '着火啦！水！水！',
        thanks: '呼……凉快',
        parts: <BeforeAndAfter picture="2d/map4001/place12" />,
      },
      // a seedling for the empty hole
      {
        at: [1560, 985, 72, 90],
        wish: '这个坑在等它的菜',
        thanks: '齐了！可以开会了',
        parts: <Picture path="2d/map4001/place13After" active={false} />,
      },
    ]}
    extras={[
      { at: [300, 50, 90, 70], says: '找风筝？\n我是燕子' },
      { name: 'donkey', at: [868, 400, 110, 80], says: '胡萝卜！\n你别老往前跑！' },
      { at: [1448, 398, 70, 84], says: '他说他减肥了' }, // he carries the sedan chair
      { at: [1530, 385, 90, 110], says: '抬稳点，我晕轿' }, // he sits in it
      { at: [88, 572, 116, 80], says: '我只是圆，\n不算扎实' }, // melons
      { at: [328, 565, 84, 90], says: '鱼是今早钓的，\n章鱼是自己走来的' }, // a fishmonger
      { at: [440, 528, 48, 60], says: '早知道不走来了' }, // the octopus
      { at: [604, 650, 100, 84], says: '没人！\n真的没人！' }, // a vat with a lid
      { at: [776, 790, 104, 96], says: '他看手机，\n我看路' }, // the driver's ox
      { at: [1082, 826, 56, 52], says: '汪！是我在遛他' }, // a dog
      { at: [568, 964, 84, 110], says: '别跟我说话！\n会掉的！' }, // a juggler
      { at: [950, 908, 84, 104], says: '本官微服私访，\n别看帽子' },
      {
        name: 'flock',
        at: [150, 984, 280, 120],
        says: '咩，它说\n上面风景好',
        parts: <Picture name="next" path="2d/map4001/sheep" x={78} y={45} />,
      },
      {
        name: 'shepherd',
        at: [334, 919, 76, 90],
        says: '数羊数到一半，\n少了一只！',
        parts: <Picture name="glad" path="2d/map4001/shepherdGlad" x={2} y={3} active={false} />,
      },
    ]}
    actors={<StrayComesHome />}
  />
);
