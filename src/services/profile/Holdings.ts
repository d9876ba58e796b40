import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { ConfigMgr } from '../config/ConfigMgr.ts';
import { ConfigTables } from '../config/ConfigTables.ts';
import { SHADOW_PASS, SKIN_CHIPS } from '../config/knownGoods.ts';
import { getBit, setBit } from '../../shell/numbers/values.ts';
import { UmengPlatform } from '../UmengPlatform.ts';
import { StoredProfile } from './StoredProfile.ts';
import type { FieldName, StoredValues } from './storedFields.ts';

const SIGN_DAYS = 8;

/** The names of stored fields that are lists of ids. */
type IdList = { [F in FieldName]: StoredValues[F] extends number[] ? F : never }[FieldName];

/** The part of `UserData` for what the player owns: goods, carried props, skins, level, mastery and sign-in days. */
export class Holdings extends StoredProfile {
  get nickName(): string {
    return this._playerName;
  }

  /** Does nothing: use `setPlayerName`. */
  set nickName(_name: string) {}

  // ---- Goods

  getprops(goodsId: number | string): number {
    return this._props[goodsId] ?? 0;
  }

  /** Like `getprops`, but also stores a 0 if there is no entry yet. */
  getPropNum(goodsId: number | string): number {
    if (this._props[goodsId] === undefined) {
      this._props[goodsId] = 0;
      this.cacheData('_props');
    }
    return this._props[goodsId]!;
  }

  hasProp(goodsId: number | string): boolean {
    return this.getPropNum(goodsId) > 0;
  }

  addProp(goodsId: number | string, amount: number): void {
    this.setProp(goodsId, this.getprops(goodsId) + amount);
    if (amount > 0 && this.checkchip(goodsId)) UmengPlatform.trackEvent('role', { role_collect: String(Math.floor(Number(goodsId) / 100)) });
  }

  reduceProp(goodsId: number | string, amount: number): void {
    this.setProp(goodsId, Math.max(0, this.getPropNum(goodsId) - amount));
  }

  checkchip(goodsId: number | string): boolean {
    return Number(ConfigMgr.instance.getGoodsCfgById(goodsId)?.goodType) === SKIN_CHIPS;
  }

  private setProp(goodsId: number | string, count: number): void {
    this._props[goodsId] = Math.floor(count);
    this.cacheData('_props');
    if (Number(goodsId) === SHADOW_PASS) EventMgr.instance.event(EventName.RefreshPass);
  }

  // ---- Props to carry

  getEmptySuitPropIndex(skipped = -1): number {
    return this._suitProps.findIndex((id, slot) => id === '' && slot !== skipped);
  }

  /** The number of slots with this prop. A slot holds an id, or an id and the number owned: "30101_2". */
  hasSuitProp(propId: number | string): number {
    return this._suitProps.filter(id => id !== '' && String(id) === String(propId)).length;
  }

  alreadySuitProp(): boolean {
    return this._suitProps.some(id => id !== '');
  }

  /** An empty string clears the slot. */
  replaceSuitProps(propId: number | string, slot: number): void {
    this._suitProps[slot] = propId;
    this.cacheData('_suitProps');
  }

  resetSuitProps(): void {
    this._suitProps = ['', '', ''];
    this.cacheData('_suitProps');
  }

  AddtodayGetProp(propId: number): void {
    this._todayGetProp.push(propId);
    this.cacheData('_todayGetProp');
  }

  // ---- Skins

  hasRoleSkin(skinId: number): boolean {
    return this._roleSkins.includes(skinId);
  }

  hasMonsterSkin(skinId: number): boolean {
    return this._monsterSkins.includes(skinId);
  }

  hasSkin(skinId: number): boolean {
    return this.hasRoleSkin(skinId) || this.hasMonsterSkin(skinId);
  }

  addRoleSkin(skinId: number): void {
    if (this.hasRoleSkin(skinId)) return;
    // In the list of head icons, hunters' icons come after those of the hiders. A new hider moves them on by one, so a
    // chosen hunter's icon must move too.
    if (this._roleSkins.length > 0 && this._headIconId > this._roleSkins.length) this.headIconId = this._headIconId + 1;
    this.addOnce('_roleSkins', skinId);
  }

  addMonsterSkin(skinId: number): void {
    this.addOnce('_monsterSkins', skinId);
  }

  hasTryRoleSkin(skinId: number): boolean {
    return this._tryRoleSkins.includes(skinId);
  }

  addTryRoleSkin(skinId: number): void {
    this.addOnce('_tryRoleSkins', skinId);
  }

  hasTryMonsterSkin(skinId: number): boolean {
    return this._tryMonsterSkins.includes(skinId);
  }

  addTryMonsterSkin(skinId: number): void {
    this.addOnce('_tryMonsterSkins', skinId);
  }

  hasRolePuzzlePiece(id: number): boolean {
    return this._rolePuzzlePieces.includes(id);
  }

  addRolePuzzlePiece(id: number): void {
    this.addOnce('_rolePuzzlePieces', id);
  }

  // ---- Level, mastery and name

  /** Adds experience; by default that of one match. Returns the amount, or −1 if it's beyond the last level. */
  addPlayerExp(amount = matchExperience()): number {
    this.playerExp = this._playerExp + amount;
    const level = ConfigMgr.instance.list(ConfigTables.playerLevel).find(row => row.scoreSectionA <= this._playerExp && this._playerExp < row.scoreSectionB);
    if (!level) return -1;
    this.playerLevel = level.id;
    this.playerMaxExp = level.scoreSectionB;
    return amount;
  }

  getPlayerLevel(): number {
    return this._playerLevel;
  }

  getPlayerExp(): number {
    return this._playerExp;
  }

  getPlayerMaxExp(): number {
    return this._playerMaxExp;
  }

  /** The progress toward the next level, 0 to 1. At the last level it's always full. */
  get levelShare(): number {
    const isLast = !ConfigMgr.instance.getPlayerLevelCfg()?.[this._playerLevel + 1];
    return isLast ? 1 : Math.min(1, this._playerExp / this._playerMaxExp);
  }

  getRoleProficiency(roleId: number): number {
    return this.entry('_roleProficiency', roleId);
  }

  addroleProficiency(roleId: number, points: number): void {
    this._roleProficiency[roleId] = Math.floor((this._roleProficiency[roleId] ?? 0) + points);
    this.cacheData('_roleProficiency');
  }

  getroleDressSkin(roleId: number): number {
    return this.entry('_roleDressSkin', roleId);
  }

  getPlayerName(): string {
    return this._playerName;
  }

  setPlayerName(name: string): void {
    this._playerName = name;
    this.cacheData('_playerName');
  }

  getPlayerHeadIcon(): number {
    return this._playerHeadIcon;
  }

  setPlayerHeadIcon(icon: number): void {
    this._playerHeadIcon = icon;
    this.cacheData('_playerHeadIcon');
  }

  // ---- Sign-in: one bit for each day, starting with bit 1

  isSign(day: number): boolean {
    return getBit(this._sign, day) === 1;
  }

  /** The first day that isn't signed yet if today's sign-in is still open; otherwise the last signed one. */
  getSignDay(): number {
    const days = Array.from({ length: SIGN_DAYS }, (_, i) => i + 1);
    return (this._canSign ? days.find(day => !this.isSign(day)) : days.findLast(day => this.isSign(day))) ?? SIGN_DAYS;
  }

  addSign(day: number): void {
    if (this.isSign(day) || !this._canSign) return;
    this.canSign = false;
    this._sign = setBit(this._sign, day);
    this.cacheData('_sign');
    EventMgr.instance.event(EventName.RED_POINT_REFRESH);
  }

  protected addOnce(name: IdList, id: number): void {
    if (this[name].includes(id)) return;
    this[name].push(id);
    this.cacheData(name);
  }

  /** Returns an entry of a map, and creates it with 0 if it's missing. */
  private entry(name: '_roleProficiency' | '_roleDressSkin', id: number): number {
    if (this[name][id] === undefined) {
      this[name][id] = 0;
      this.cacheData(name);
    }
    return this[name][id]!;
  }
}

const matchExperience = (): number => ConfigMgr.instance.getCfgValueByKey(ConfigTables.global, 'basicExpPerGame') ?? 0;
