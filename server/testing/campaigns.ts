import type { World } from '../world/world.ts';

/** The id of a campaign on the home of São Paulo, for a link to it. */
export function homeCampaignId(world: World, title: string): string {
  const rows = world.schedules.get('hub-br-sao-paulo')?.home ?? [];
  const found = rows
    .flatMap(({ schedules }) => schedules)
    .find(({ campaign }) => campaign.title === title);
  if (!found) throw new Error(`The home has no campaign "${title}"`);
  return found.campaign.id;
}
