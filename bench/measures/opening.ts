/*
 * Measures how soon the app's home shows its content, beside the empty page and, if `AGAINST`
 * names a folder, another build. Each build gets a phone of its own, the visits take turns, and
 * the measurement is repeated on a slow network with the same phones.
 */
import { markFirstContent, timeToFirstContent } from '../first-content.ts';
import { row } from '../report.ts';
import { APP, EMPTY, type Phone, type Stage, usePhoneNetwork } from '../stage.ts';

const SLOWDOWN = 4;
/**
 * Visits that count; `quartile` takes place 9 / 4 rounded down, 2, so the third quickest.
 */
const RUNS = 9;

interface Visitor {
  phone: Phone;
  url: string;
  times: number[];
}

export async function opening(stage: Stage): Promise<void> {
  const other = process.env['AGAINST'];
  const home = await visitor(stage, APP, 'home-layout widget-manager > *');
  const empty = await visitor(stage, EMPTY, '.first-content');
  const against = other && (await visitor(stage, other, 'home-layout widget-manager > *'));
  // The order matters: `measure` reads the times back by place, the empty page first.
  const visitors = [empty, home, ...(against ? [against] : [])];

  const measure = async (name: string) => {
    await takeTurns(visitors);
    const [emptyTime, homeTime, otherTime] = visitors.map(({ times }) => quartile(times));
    // 1200 beside an empty page of 400 reads "1200 ms, 3.0 ×".
    const ratio = (time = 0) => `${time} ms, ${(time / (emptyTime ?? 0)).toFixed(1)} ×`;
    row(name, `${ratio(homeTime)} the empty page (${emptyTime} ms)`);
    if (otherTime) row(`  the build in ${other}`, ratio(otherTime));
  };
  await measure(`Home's first content, processor ${SLOWDOWN} times slower`);
  for (const { phone } of visitors) await usePhoneNetwork(phone);
  await measure("  on a phone's network too (150 ms, 1.6 Mbit/s), second visit");
  for (const { phone } of visitors) await phone.page.context().close();
}

/**
 * The mark must be set up before the first visit, since an init script works only on pages opened
 * after it.
 */
async function visitor(stage: Stage, folder: string, content: string): Promise<Visitor> {
  const phone = await stage.phone({ slowdown: SLOWDOWN, folder });
  await markFirstContent(phone.page, content);
  return { phone, url: await stage.url(folder), times: [] };
}

/** In turns, so that whatever else the machine does meets them all. The first visit fills caches. */
async function takeTurns(visitors: Visitor[]): Promise<void> {
  for (const one of visitors) one.times = [];
  for (let run = 0; run <= RUNS; run += 1) {
    for (const { phone, url, times } of visitors) {
      const time = await timeToFirstContent(phone.page, url);
      if (run > 0) times.push(time);
      await phone.page.goto('about:blank');
    }
  }
}

/** Others on the machine only ever add time, so the quickest quarter says more than the middle. */
const quartile = (times: number[]): number =>
  Math.round(times.sort((a, b) => a - b)[Math.floor(times.length / 4)] ?? 0);
