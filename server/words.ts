/** Words that no player may wear as a name. Whoever runs the game adds here what his players think of. */
const WORDS = ['傻逼', '傻b', '操你', '草泥马', '妈的', '他妈', '贱人', '婊子', '狗娘', '王八蛋', '去死', '毒品', '赌博', '代充', '外挂', '加微信', '官方客服', '管理员', 'fuck', 'shit', 'bitch', 'admin'];

/** Which of them a text contains, whatever spaces and capitals hide them. */
export function badWords(text: string): string[] {
  const plain = text.toLowerCase().replace(/[\s._\-*]/g, '');
  return WORDS.filter(word => plain.includes(word));
}
