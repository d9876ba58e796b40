import type { Constructor } from '../engine/core/classes.ts';
import { BackPackView } from './bag/BackPackView.ts';
import { BackTipView } from './bag/BackTipView.ts';
import { UseItemTipView } from './bag/UseItemTipView.ts';
import { HeadIconView } from './catalogue/HeadIconView.ts';
import { RoleDataAttribute } from './catalogue/RoleDataAttribute.ts';
import { RoleDataInfo } from './catalogue/RoleDataInfo.ts';
import { RoleDataSkin, RoleSkinItem } from './catalogue/RoleDataSkin.ts';
import { RoleDatastory } from './catalogue/RoleDatastory.ts';
import { RoleDataView } from './catalogue/RoleDataView.ts';
import { roleShopView } from './catalogue/roleShopView.ts';
import { ShopList } from './catalogue/ShopList.ts';
import { DrawContinueView, DrawGetSuiPian } from './fortune/chipPopups.ts';
import { DrawEmoView } from './fortune/DrawEmoView.ts';
import { DrawMainView } from './fortune/DrawMainView.ts';
import { DrawStartView } from './fortune/DrawStartView.ts';
import { NickNameView } from './NickNameView.ts';
import { NoviceGiftView } from './NoviceGiftView.ts';
import { RankView } from './RankView.ts';
import { achievementTaskView, LevelIcon } from './tasks/achievementTaskView.ts';
import { MoneyTaskList } from './tasks/MoneyTaskList.ts';
import { SignView } from './tasks/SignView.ts';
import { TaskList } from './tasks/TaskList.ts';
import { TaskMgrView } from './tasks/TaskMgrView.ts';
import { PanaceaView } from './treasury/PanaceaView.ts';

/** The screens for fortune telling, tasks, the backpack and the catalogue. */
export const economyScreens: Record<string, Constructor> = {
  'script/DrawMainView': DrawMainView,
  'script/DrawStartView': DrawStartView,
  'script/DrawEmoView': DrawEmoView,
  'script/DrawGetSuiPian': DrawGetSuiPian,
  'script/DrawContinueView': DrawContinueView,
  'script/PanaceaView': PanaceaView,
  'script/BackPackView': BackPackView,
  'script/BackTipView': BackTipView,
  'script/UseItemTipView': UseItemTipView,
  'script/SignView': SignView,
  'script/TaskMgrView': TaskMgrView,
  'script/item/TaskList': TaskList,
  'script/item/MoneyTaskList': MoneyTaskList,
  'script/item/achievementTaskView': achievementTaskView,
  'script/item/LevelIcon': LevelIcon,
  'script/roleShopView': roleShopView,
  'script/item/ShopList': ShopList,
  'script/RoleDataView': RoleDataView,
  'script/item/RoleDataSkin': RoleDataSkin,
  'script/item/RoleSkinItem': RoleSkinItem,
  'script/item/RoleDatastory': RoleDatastory,
  'script/item/RoleDataInfo': RoleDataInfo,
  'script/item/RoleDataAttribute': RoleDataAttribute,
  'script/HeadIconView': HeadIconView,
  'script/NickNameView': NickNameView,
  'script/NoviceGiftView': NoviceGiftView,
  'script/RankView': RankView,
};
