import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { freshEngine, steps } from '../../engine/testing.ts';
import { ServerData } from '../../services/server/ServerData.ts';
import { UserData } from '../../services/UserData.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { loadTables } from '../../world/testing.ts';
import type { HiderResult, MatchResult } from '../MatchResult.ts';
import { accountScoreCount, AddRewar, GetBadge, getGradeByScoreNType } from './scoring.ts';
import { settleMatch } from './settleMatch.ts';

const user = UserData.instance;
const ROLE = 1001;

beforeAll(loadTables);
beforeEach(() => freshEngine());

it.each([
  ['every crystal', 101, 4, 400],
  ['more crystals than there are', 101, 5, 0],
  ['two rescues', 103, 2, 60],
  ['being hunted, in seconds', 104, 45.5, 45.5],
  ['falling several times', 105, 9, 100],
  ['surviving', 106, 1, 200],
  ['no crystal, for the hunter', 201, 0, 700],
  ['no hider caught', 203, 4, 0],
])('scores %s', (_what, item, input, points) => expect(accountScoreCount(item, input)).toBe(points));

it.each([
  [199, false, 'D', 160, 30, 0],
  [200, false, 'C', 400, 40, 0],
  [800, false, 'S', 1120, 80, 1],
  [800, true, 'S', 1120, 80, 0],
])('a score of %i (hunter: %s) is a %s', (score, isBoss, grade, coins, mastery, passes) => {
  expect(getGradeByScoreNType(score, isBoss)).toMatchObject({ gradeIcon: grade, deturMastery: mastery });
  expect(AddRewar(score, isBoss)).toMatchObject({ deturCoins: coins, extraRewardNum: passes });
});

it.each([
  ['crystals, limited by the table', 6, 7, 7],
  ['no distraction', 8, 0, undefined],
  ['a match without a crystal', 9, 0, 1],
  ['a match with one crystal', 9, 1, undefined],
])('a badge for %s', (_what, id, input, count) => expect(GetBadge(id, input)?.count).toBe(count));

describe('a finished match', () => {
  const hider = (told: Partial<HiderResult> = {}): HiderResult => ({
    ...{ roleName: '', userName: '', roleImage: '', lihuiImage: '', collapseNum: 0, rescueNum: 0, pinMonsterTime: 0, crystalNum: 0, Cure: 0, Strike: 0, contain: 0, isDead: false, isClear: false },
    ...told,
  });
  const result = (told: Partial<MatchResult> = {}): MatchResult => ({
    ...{ isBossMode: false, isWin: true, rewardNum: 0, playerArray: [hider({ Strike: 400 }), hider(), hider(), hider({ isDead: true })] },
    bossInfo: { roleName: '', userName: '', roleImage: '', soulSuck: 0, hitCount: 0, knockout: 0, breakNum: 0, monsterCampTotalDamage: 0 },
    ...told,
  });

  it('credits its rewards only once', () => {
    user.CrystalAdd = 3;
    const before = { gold: user.gold, passes: user.getprops(50), exp: user.playerExp, mastery: user.getRoleProficiency(ROLE), perfect: user.dailyPerfectEndOfHideMode };
    const match = result();
    const { arr, standings } = settleMatch(match, ROLE);
    expect(settleMatch(match, ROLE).arr).toBe(arr);
    // 300 for crystals, 400 for strikes, 200 for surviving
    expect(standings.map(({ score }) => score)).toEqual([900, 500, 500, 300, 300]);
    expect(arr.map(({ id, num }) => [id, num])).toEqual([[-1, 1], [1, 1120], [50, 1], [-2, 1]]);
    expect([user.gold, user.getprops(50), user.playerExp, user.getRoleProficiency(ROLE), user.dailyPerfectEndOfHideMode]).toEqual([
      before.gold + 1120, before.passes + 1, before.exp + 60, before.mastery + 80, before.perfect + 1,
    ]);
  });

  it('is sent to the server as one change, so that its rewards and counters stay together', async () => {
    user.init();
    await steps(1);
    const changed = vi.fn();
    EventMgr.instance.on(ServerData.PROFILE_CHANGED, {}, changed);
    settleMatch(result(), ROLE);
    await steps(3);
    expect(changed).toHaveBeenCalledOnce();
  });

  it.each([
    ['a borrowed skin leaves chips behind', false, 100302, [['10030201', 1]]],
    ['a hider\'s own skin leaves none', false, 100502, []],
    ['a hunter\'s own skin leaves chips too', true, 200202, [['20020201', 1]]],
  ])('%s', (_case, isBossMode, skinId, chips) => {
    Object.assign(user, { roleSkins: [100502], monsterSkins: [200202] });
    Object.assign(user, { NowTryID: skinId, NowTryOutRewardNum: 1 });
    const { arr } = settleMatch(result({ isBossMode }), ROLE);
    expect(arr.filter(({ id }) => String(id).startsWith(String(skinId))).map(({ id, num }) => [id, num])).toEqual(chips);
    expect([user.NowTryID, user.NowTryOutRewardNum]).toEqual([-1, -1]);
  });
});
