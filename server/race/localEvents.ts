/*
 * Crosses every town with every kind of race to get many small events of the same shape as the big
 * ones. Nothing is random: month, Sunday, number of participants and picture follow from the
 * positions of town and kind in their lists. The first town's Park Dash, with town 0 and kind 1,
 * is on the second Sunday of August with 520 participants.
 */
import type { RaceTerrain } from '../../src/api/enums.ts';
import { keyOf, type RaceEvent, type RaceLength } from './events.ts';

/**
 * Split at comma and space, and counted on through all countries. A town put in anywhere but at
 * the end therefore moves the dates, participants and pictures of those after it.
 */
const TOWNS: Record<string, string> = {
  GB: 'Aberdeen, Bath, Belfast, Birmingham, Brighton, Cambridge, Cardiff, Chester, Derby, Dundee, Durham, Exeter, Glasgow, Inverness, Leicester, Lincoln, Liverpool, London, Manchester, Newcastle, Norwich, Nottingham, Oxford, Plymouth, Reading, Swansea, York',
  US: 'Albany, Atlanta, Austin, Baltimore, Boise, Boston, Boulder, Charlotte, Dallas, Denver, Detroit, Houston, Los Angeles, Madison, Memphis, Miami, Nashville, New Orleans, New York, Omaha, Orlando, Portland, Salt Lake City, San Diego, Seattle, St. Louis, Tucson',
  DE: 'Bremen, Dresden, Düsseldorf, Frankfurt, Freiburg, Köln, Leipzig, München, Münster, Nürnberg, Stuttgart',
  FR: 'Annecy, Bordeaux, Lille, Lyon, Marseille, Nantes, Nice, Orléans, Rennes, Strasbourg, Toulouse',
  NL: 'Eindhoven, Groningen, Leiden, Maastricht, Rotterdam, Utrecht',
  IE: 'Cork, Galway, Kilkenny, Limerick',
  ES: 'Barcelona, Bilbao, Madrid, Málaga, Sevilla, Valencia',
  IT: 'Bologna, Firenze, Milano, Napoli, Roma, Torino',
  PL: 'Gdańsk, Kraków, Łódź, Warszawa',
  SE: 'Göteborg, Malmö, Stockholm, Uppsala',
  CA: 'Calgary, Halifax, Montréal, Ottawa, Toronto, Vancouver',
  AU: 'Adelaide, Brisbane, Canberra, Hobart, Melbourne, Perth',
  NZ: 'Auckland, Christchurch, Dunedin, Wellington',
  ZA: 'Durban, Johannesburg, Pretoria',
  BR: 'Curitiba, Recife, São Paulo',
  JP: 'Kyoto, Osaka, Sapporo',
};

/**
 * The position counts here too: steps of 7 months put the eight kinds of one town into eight
 * different months. A kind's months repeat after 12 towns, which is why the picture number moves
 * on by one more with every dozen; otherwise towns 0 and 12 would share both month and picture.
 */
const KINDS: [name: string, distances: RaceLength[], terrain: RaceTerrain, climb: number][] = [
  ['Old Town Run', ['10km', '5km'], 'Rolling', 70],
  ['Park Dash', ['5km', '3km'], 'Flat', 10],
  ['Waterside Half', ['Half Marathon'], 'Flat', 55],
  ['Festival of Running', ['Marathon', 'Half Marathon', '10km'], 'Rolling', 280],
  ['Lantern Run', ['10km'], 'Flat', 30],
  ['Forest Trail', ['30km', '12.5km'], 'Moderate', 450],
  ['Orchard Ten', ['10 Mile', '5km'], 'Rolling', 120],
  ['Skyline Ultra', ['100km', '50km'], 'Hilly', 3900],
];

/** How many each kind has. */
const PICTURES = 3;

/** Small races, so that the search has as much to go through as with the hosted service. The same on every start. */
export const LOCAL_EVENTS: RaceEvent[] = Object.entries(TOWNS)
  .flatMap(([country, towns]) => towns.split(', ').map((city) => ({ country, city })))
  .flatMap(({ country, city }, town) =>
    KINDS.map(([name, distances, terrain, climb], kind) => ({
      key: keyOf({ name: `${city} ${name}`, city }),
      name: `${city} ${name}`,
      city,
      country,
      month: ((town * 5 + kind * 7) % 12) + 1,
      sunday: ((town + kind) % 4) + 1,
      distances,
      terrain,
      climb,
      participants: 100 + ((town * 37 + kind * 101) % 40) * 20,
      picture: `${keyOf({ name, city: '' })}-${1 + ((town + Math.floor(town / 12)) % PICTURES)}`,
      isSketchy: name === 'Forest Trail',
    })),
  );
