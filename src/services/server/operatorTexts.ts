import { loader } from '../../engine/assets/Loader.ts';
import { request } from '../../engine/host/request.ts';
import { atServer } from './settings.ts';

export type OperatorText = 'releaseNotes' | 'legalLines' | 'ageNotice' | 'privacyPolicy1' | 'privacyPolicy2' | 'userAgreement';

/**
 * What whoever runs the game tells his players. His server has the newest words; the game brings some of its own for when
 * it isn't asked. Nothing when neither is to be had, or nobody waits for it any more.
 */
export async function operatorText(name: OperatorText, isWanted: () => boolean): Promise<string | undefined> {
  const file = `texts/${name}.txt`;
  const answer = await request({ url: atServer(file), as: 'text' });
  if (answer.ok) return answer.data as string;
  return (await loader.insist([file], isWanted)) ? loader.getRes<string>(file) : undefined;
}

/** The same, by its lines. */
export async function operatorLines(name: OperatorText, isWanted: () => boolean): Promise<string[]> {
  const text = await operatorText(name, isWanted);
  return text?.trim().split(/\s*\n/) ?? [];
}
