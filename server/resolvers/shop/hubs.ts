/*
 * Finds the hub that serves a position and describes hubs, delivery areas, countries and app
 * versions. Which hub is found depends on the coordinates and on the assortment read from the
 * request's context. Opening state is worked out from the world's clock whenever it is asked for
 * and is never stored. Addresses given to the app start with the origin of the request.
 */
import { isEqual, uniqWith } from 'es-toolkit';
import { GraphQLError } from 'graphql';
import type { Resolvers } from '../../schema/types.generated.ts';
import { countries } from '../../seeds/countries.ts';
import { nowOf } from '../../world/clock.ts';
import { isHubOpen, nextOpening } from '../../world/openingHours.ts';
import { findHub } from '../../world/world.ts';
import { API_PATHS, assortmentOf, originOf } from '../context.ts';

export const hubResolvers: Resolvers = {
  Query: {
    // Blank coordinates give null without a search. Other text that is no number becomes NaN and
    // is passed on to findHub.
    hubByCoordinates: (_parent, { lat, lng }, context) =>
      // `Number('')` is 0, which would be a valid coordinate.
      lat.trim() && lng.trim()
        ? findHub(context.world, [Number(lat), Number(lng)], assortmentOf(context))
        : null,
    hubs: (_parent, _args, { world }) => [...world.hubs.values()],
    // Hubs can have equal areas, so duplicates are removed by comparing their contents, not their
    // identity. Hubs that are not serving contribute no area.
    polygons: (_parent, _args, { world }) =>
      uniqWith(
        [...world.hubs.values()].flatMap(({ isServing, areas }) => (isServing ? areas : [])),
        isEqual,
      ),
    countries: (_parent, _args, context) =>
      countries.map((country) => ({
        ...country,
        flag: `${originOf(context)}/pictures/flags/${country.isoCode.toLowerCase()}.webp`,
      })),
    versionByPlatformAndCode: (_parent, { platform, isoCode }, context) => {
      // The country only has to be one of the known ones; the versions themselves depend on the
      // platform alone.
      if (!countries.some((country) => country.isoCode === isoCode))
        throw new GraphQLError(`The app is not offered in a country with the code "${isoCode}"`);
      const versions = context.world.appVersions.get(platform);
      if (!versions) throw new GraphQLError(`The app does not run on the platform "${platform}"`);
      return { ...versions, updateUrl: `${originOf(context)}/pages/store` };
    },
  },
  Hub: {
    state: (hub, _args, { world }) => (isHubOpen(hub, nowOf(world)) ? 'OPEN' : 'CLOSED'),
    // nextOpening also gives a later opening while the hub is open, so the check is needed to
    // return null then.
    nextOpenTime: (hub, _args, { world }) =>
      isHubOpen(hub, nowOf(world)) ? null : nextOpening(hub, nowOf(world)),
    // A plus hub names itself, so the app gets the same id from either hub of a pair.
    tovuPlusHubId: (hub) => (hub.assortment === 'plus' ? hub.id : hub.pairedHubId),
    countryConfiguration: ({ country, currencyCode, currencySymbol }, _args, context) => ({
      currencyCode,
      currencySymbol,
      apiUrl: `${originOf(context)}${API_PATHS[country]}`,
      checkoutUrl: `${originOf(context)}/pages/checkout`,
      bringWebUrl: `${originOf(context)}/pages/delivery`,
    }),
  },
};
