import { pool } from '../../engine/core/pool.ts';

declare module '../../shell/events/EventName.ts' {
  interface EventPayloads {
    UpdatePlayerBehaviorMsg: [msg: PlayerBehaviorMsg];
    RemovePlayerBehaviorMsg: [msg: PlayerBehaviorMsg];
  }
}

/** One line of the match's feed. Its parts are shown in this order: `desc`, `name1`, `desc1`, `name2`, `desc2`. */
export class PlayerBehaviorMsg {
  static readonly ClassName = 'PlayerBehaviorMsg';
  /** The last id that was given out. It keeps counting over all matches. */
  private static lastId = 1;

  desc!: string;
  desc1!: string;
  desc2!: string;
  /** Colour class of `name1` in lines about the player. */
  type!: number;
  /** An event with the same id changes the existing line instead of adding one. */
  id!: number;
  /** The kind of line: 1 event, 2 player, 3 system. */
  headType!: number;
  /** Whether it's about the player's own figure. */
  isself!: boolean;
  /** If false, only `desc` is shown. */
  hasName!: boolean;
  name1!: string;
  name2!: string;
  /** 1: plain; otherwise underlined. */
  name1_type!: number;
  /** 1: a player's name; 2: the fill of a crystal. */
  name2_type!: number;
  /** Colour class of a crystal's value, 1 to 4. */
  jewel_tyep = 0;

  static create(): PlayerBehaviorMsg {
    const msg = pool.create(PlayerBehaviorMsg.ClassName, () => new PlayerBehaviorMsg());
    PlayerBehaviorMsg.lastId++;
    msg.init();
    return msg;
  }

  /** Resets all fields except `jewel_tyep`. */
  init(): void {
    this.desc = '';
    this.desc1 = '';
    this.desc2 = '';
    this.type = 0;
    this.id = PlayerBehaviorMsg.lastId;
    this.headType = 0;
    this.isself = false;
    this.hasName = false;
    this.name1 = '';
    this.name2 = '';
    this.name1_type = 0;
    this.name2_type = 0;
  }

  recover(): void {
    pool.give(PlayerBehaviorMsg.ClassName, this);
  }
}
