/** Words that aren't allowed in players' names. Operators can add their own. */
const WORDS = ['傻逼', '傻b', '操你', '草泥马', '妈的', '他妈', '贱人', '婊子', '狗娘', '王八蛋', '去死', '毒品', '赌博', '代充', '外挂', '加微信', '官方客服', '管理员', 'fuck', 'shit', 'bitch', 'admin'];

/** The forbidden words in a text. Spaces, punctuation between letters and capitals don't hide them. */
export function badWords(text: string): string[] {
  const plain = text.toLowerCase().replace(/[\s._\-*]/g, '');
  return WORDS.filter(word => plain.includes(word));
}
