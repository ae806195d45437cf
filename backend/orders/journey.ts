import { chance } from '../chance.ts';
import { customerState } from '../state.ts';
import { dayFromNow } from '../text.ts';
import type { Account } from '../world.ts';

/** The stages of a delivery, as the app names them. */
export const stages = ['ORDER_SCHEDULED', 'PICKED_UP', 'DELIVERED'] as const;
export type Stage = (typeof stages)[number];

/** By date: the moments at which each stage was reached behind the scenes. */
type Moments = Partial<Record<Stage, number>>;
const journeysOf = customerState<Record<string, Moments>>('journeys', () => ({}));

/** Deliveries come by seven in the morning, unless they were moved on before. */
export function stageOf(account: Account, date: string): Stage {
  const moments = journeysOf(account)[date] ?? {};
  if (moments.DELIVERED || date < dayFromNow(0)) return 'DELIVERED';
  if (date === dayFromNow(0) && new Date().getHours() >= 7) return 'DELIVERED';
  return moments.PICKED_UP ? 'PICKED_UP' : 'ORDER_SCHEDULED';
}

export function moveTo(account: Account, date: string, stage: Stage): void {
  const journeys = journeysOf(account);
  journeys[date] = { ...journeys[date], [stage]: Date.now() };
}

/** When a stage was reached: a delivery that nobody moved on came early in the morning. */
export function momentOf(account: Account, date: string, stage: Stage): Date {
  const known = journeysOf(account)[date]?.[stage];
  if (known) return new Date(known);
  const minutes = Math.floor(chance(date) * 60);
  const hour = stage === 'DELIVERED' ? 6 : 4;
  return new Date(`${date}T0${hour}:${String(minutes).padStart(2, '0')}`);
}
