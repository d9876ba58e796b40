import { PatternType } from '../../world/state/PatternType.ts';
import { operations } from '../operations.ts';

const DEFAULT_COOL_MS = 3000;

export const skillButtonOperations = operations(({ mgr, view }) => {
  const { attk_btn, call_btn, transfer_btn, traction_btn, skill_btn, roleSelfSkill } = view;
  return {
    showAttkBtn(isShown) {
      if (!mgr.isPattern(PatternType.Normal)) attk_btn.showBtn(isShown);
    },
    setAttkBtnClick: (use, coolMs) => attk_btn.bindClick(use, coolMs),
    setAttkBtnCoolTimeClick: tap => attk_btn.bindInCoolTimeClick(tap),
    showCallBtn: isShown => call_btn.showBtn(isShown),
    setCallBtnClick: (use, coolMs) => call_btn.bindClick(use, coolMs),
    showTransferBtn: isShown => transfer_btn.showBtn(isShown),
    setTransferBtnClick: (use, coolMs) => transfer_btn.bindClick(use, coolMs),
    showTractionBtn: isShown => traction_btn.showBtn(isShown),
    setTractionBtnClick: (use, coolMs) => traction_btn.bindClick(use, coolMs),
    showSkillBtn: isShown => skill_btn.showBtn(isShown),
    setSkillIcon: url => void (skill_btn.skillIcon.skin = url),
    setSkillBtnClick: (use, coolMs = DEFAULT_COOL_MS) => skill_btn.bindClick(use, coolMs),
    setSkillBtnCoolTimeClick: tap => skill_btn.bindInCoolTimeClick(tap),
    SetStopSkill: isOn => skill_btn.OnStopSkill(isOn),
    setskillBtnSkin(type) {
      const isBoss = type === PatternType.CatcherIII;
      skill_btn.skillbg.skin = isBoss ? 'gameiii/game_prop_box_boss.png' : 'gameiii/game_prop_box.png';
      skill_btn.skillIcon.size(isBoss ? 84 : 77, 84).centerY = isBoss ? 0 : 3;
    },
    showroleSelfSkillBtn: isShown => roleSelfSkill.showBtn(isShown),
    setroleSelfSkillBtnClick: (use, coolMs) => roleSelfSkill.bindClick(use, coolMs),
    setroleSelfSkillIcon: url => void (roleSelfSkill.skillIcon.skin = url),
  };
});
