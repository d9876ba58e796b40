import type { Game, Tables } from '../Game.ts';
import type { Report } from '../Report.ts';

const DAY_MS = 86_400_000;

/** Checks that levels, grades and star signs have no gaps, so that there's one for every score and every day. */
export function sectionRules({ tables }: Game, report: Report): void {
  levels(tables, report);
  grades(tables, report);
  starSigns(tables, report);
}

function levels(tables: Tables, report: Report): void {
  const fault = report.in('cfg/playerLevel.json');
  let next = 0;
  for (const { id, scoreSectionA, scoreSectionB, scoreSection } of Object.values(tables['cfg/playerLevel.json'])) {
    if (scoreSectionA !== next) fault(id, 'scoreSectionA', `should be ${next}`);
    if (scoreSection[0] !== scoreSectionA || scoreSection[1] !== scoreSectionB) {
      fault(id, 'scoreSection', `should be ${scoreSectionA}, ${scoreSectionB}`);
    }
    next = scoreSectionB;
  }
}

function grades(tables: Tables, report: Report): void {
  let next = 0;
  for (const { id, scoreSectionA, scoreSectionB } of Object.values(tables['cfg/mastery.json'])) {
    if (scoreSectionA !== next) report.fault('cfg/mastery.json', id, 'scoreSectionA', `should be ${next}`);
    next = scoreSectionB;
  }
  const accounts = tables['cfg/accountGrade.json'];
  for (const { id, scoreSection } of Object.values(accounts)) {
    const before = accounts[id - 1];
    const from = before ? before.scoreSection[1]! + 1 : 0;
    if (scoreSection[0] !== from) report.fault('cfg/accountGrade.json', id, 'scoreSection', `should begin at ${from}`);
  }
}

function starSigns(tables: Tables, report: Report): void {
  const signs = Object.values(tables['cfg/divinationRoleDebris.json']);
  const number = ([month, day]: number[]) => month! * 100 + day!;
  for (let at = Date.UTC(2024, 0, 1); at < Date.UTC(2025, 0, 1); at += DAY_MS) {
    const date = new Date(at);
    const today = number([date.getUTCMonth() + 1, date.getUTCDate()]);
    const ruling = signs.filter(({ starStartDate, starEndDate }) => {
      const [from, to] = [number(starStartDate), number(starEndDate)];
      return from <= to ? today >= from && today <= to : today >= from || today <= to;
    });
    if (ruling.length === 1) continue;
    report.fault('cfg/divinationRoleDebris.json', '', 'starStartDate', `${ruling.length} signs rule on ${date.toISOString().slice(5, 10)}`);
  }
}
