// The story pictures, and the lines of text that fade in over them.
const painting = render => ({ w: 1920, h: 960, use: 'painting', render });
const line = (text, w = 620) => ({ w, h: 68, use: 'storyLine', text });
const story = (number, lines) =>
  Object.fromEntries(lines.map((text, i) => [`${number}-${i + 1}.png`, line(text, lines.length === 5 && i === 4 ? 379 : undefined)]));

export default {
  'cg1.jpg': painting('storyDawn'),
  'cg2.jpg': painting('storyPuppets'),
  'cg4.jpg': painting('storyCorridor'),
  'cg5.jpg': painting('storyThrone'),
  'cg6.jpg': painting('storyGate'),

  ...story(0, ['羽沼镇的钟，只在半夜敲响。', '听见它的孩子都醒了过来，', '却不在自己的床上。']),
  ...story(3, ['脚步声停在了柜子前面。', '他们屏住呼吸，数到了一百。', '第一百零一下，柜门开了。', '烛光照出一排安静的木偶。', '还空着一个位子。']),
  ...story(4, ['又一盏提灯灭了。', '走廊里只剩丝线拖过地板的声音。', '新的木偶睁开了眼睛，', '已经想不起自己的名字。', '明晚，钟还会响。']),
  ...story(5, ['庄园的主人回到了高背椅上。', '今夜的客人，一个也没有走。', '他替每一位都系好了丝线，', '又点上了一支新的蜡烛。', '门，轻轻地关了。']),
  ...story(6, ['圣杯满了，禁锢裂开一道光。', '他们手拉着手，跑过长长的木桥。', '身后的蜡烛，一支接一支熄灭。', '沼泽的尽头，天亮了。', '他们回家了。']),
  ...story(7, ['天亮以后，庄园又沉进了雾里。', '只有口袋里的结晶还在发光，', '提醒他们：那不是梦。']),

  'font_01.png': line('羽沼镇的孩子都知道：', 496),
  'font_02.png': line('半夜，别去推那扇门。', 496),
  'font_03.png': line('可今晚，门自己开了。', 496),
};
