type Value = number | string;

/** Returns the texts for one kind of readout. The keys are the endings of the labels' names. */
export function skillReadout(kind: number, [a = '', b = '', c = '', d = '', e = '']: readonly Value[]): Record<string, string> {
  const time = { 6: `buff时间:${a}计时:${b}` };
  switch (kind) {
    case 1:
      return { 6: `机器人存活时间:${a}计时:${b}` };
    case 2:
    case 5:
    case 10:
      return time;
    case 3:
      return { ...time, 0: `剩余护盾${c}` };
    case 4:
      return { ...time, 0: `移速:${c}`, 1: `坚持时长:${d}` };
    case 6:
      return { ...time, 0: `boss仇恨对象${c}` };
    case 7:
    case 8:
      return { [a]: `${c}回复${b}` };
    case 9:
      return { ...time, 0: `当前机关概率${a}` };
    case 11:
      return { ...time, 0: `当前miss概率${c}` };
    case 12:
      return { [a]: `${b}buff 移除前${c}` };
    case 13:
    case 14:
      return { [a]: `buff时间:${b}计时:${c}名字:${d}移速:${e}` };
    case 99:
      return { [`${a}${a}`]: `${b}buff 移除后${c}` };
    default:
      return {};
  }
}
