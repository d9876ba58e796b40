import { loader } from '../../engine/assets/Loader.ts';
import { request } from '../../engine/host/request.ts';
import { atServer } from './settings.ts';

export type OperatorText = 'releaseNotes' | 'legalLines' | 'ageNotice' | 'privacyPolicy1' | 'privacyPolicy2' | 'userAgreement';

/**
 * A text of the operator, such as the privacy policy. The server has the newest version; if it doesn't answer, the game's
 * own copy is used. Undefined if there is neither, or if it's no longer wanted.
 */
export async function operatorText(name: OperatorText, isWanted: () => boolean): Promise<string | undefined> {
  const file = `texts/${name}.txt`;
  const answer = await request({ url: atServer(file), as: 'text' });
  if (answer.ok && !isPage(answer.data as string)) return answer.data as string;
  const copy = (await loader.loadEssential([file], isWanted)) ? loader.getRes<string>(file) : undefined;
  if (copy === undefined || !isPage(copy)) return copy;
  loader.clearRes(file);
  return undefined;
}

/** Whether the reply is a web page. Networks that require a log-in answer every request with one. */
const isPage = (text: string): boolean => /^\s*</.test(text);

/** Like `operatorText`, but split into lines. */
export async function operatorLines(name: OperatorText, isWanted: () => boolean): Promise<string[]> {
  const text = await operatorText(name, isWanted);
  return text?.trim().split(/\s*\n/) ?? [];
}
