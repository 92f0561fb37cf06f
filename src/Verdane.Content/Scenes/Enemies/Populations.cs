/*
 * Answers which enemies or animals belong at a spot, as templates with weights. InfectedAt looks
 * up the place first and goes by danger only where the table has no row, while AnimalsAt goes by
 * danger alone. A place that is missing from ByPlace, such as Wilds, is therefore no error.
 */
using static Verdane.Content.Templates.EnemyTemplates;

namespace Verdane.Content.Scenes;

/// <summary>Who lives where, as weights. Each place brings in one new kind before the later ones mix them.</summary>
internal static class Populations
{
    /// <summary>
    /// Weights count against the others in the same row: Town's add up to 18, so its Crawler at 2
    /// comes about once in nine.
    /// </summary>
    private static readonly Dictionary<Place, (Template Enemy, int Weight)[]> ByPlace = new()
    {
        [Places.Shore] = [(Passenger, 1)],
        [Places.FuelStop] = [(Basic, 2), (Sprinter, 2)],
        [Places.Town] = [(Basic, 8), (Sprinter, 8), (Crawler, 2)],
        [Places.Farm] = [(Basic, 8), (Crawler, 4), (Rat, 4)],
        [Places.Wreck] = [(Basic, 8), (Spitter, 3), (Crawler, 3)],
        [Places.Lake] = [(Basic, 8), (Spitter, 2), (Sprinter, 2)],
        [Places.RadioHill] = [(Basic, 4), (Armored, 4), (Sprinter, 5), (Spitter, 2)],
        [Places.Graveyard] = [(Basic, 10), (Crawler, 5), (Sprinter, 2)],
        [Places.Stones] = [(Sprinter, 6), (Crawler, 3), (Spitter, 2)],
        [Places.Lighthouse] = [(Basic, 6), (Spitter, 3), (Rat, 4)],
        [Places.Quarry] = [(Basic, 6), (Armored, 3), (Colossus, 2)],
        [Places.PowerStation] = [(Basic, 4), (Spitter, 4), (Armored, 3), (Sprinter, 3), (Colossus, 1)],
        [Places.Prison] = [(Armored, 4), (Sprinter, 4), (Basic, 6), (Spitter, 2), (Colossus, 1)],
    };

    /// <summary>From the meadows by the camp to the deep wood.</summary>
    private static readonly (Template Enemy, int Weight)[][] Herds =
    [
        [(Rabbit, 3), (Deer, 2)],
        [(Deer, 3), (Fox, 2), (Boar, 1)],
        [(Boar, 3), (Stag, 2), (Deer, 1)],
        [(Bear, 2), (Stag, 2), (Boar, 1), (Fox, 1)],
    ];

    /// <summary>
    /// The bounds are exclusive: a danger of exactly 0.25 gets the middle mix and 0.5 the last.
    /// </summary>
    public static (Template Enemy, int Weight)[] InfectedAt(Place place, Vector3 position) =>
        ByPlace.GetValueOrDefault(place) ?? Island.DangerAt(position) switch
        {
            < 0.25f => [(Basic, 1)],
            < 0.5f => [(Basic, 8), (Sprinter, 2), (Crawler, 2)],
            _ => [(Basic, 6), (Sprinter, 3), (Spitter, 2), (Armored, 2)],
        };

    /// <summary>
    /// Danger is multiplied by five for four herds, so the last one covers a wider span: 0.3 gives
    /// 1.5 and herd 1, 0.7 gives 3.5 and herd 3, and 0.9 gives 4.5, which Min holds at 3.
    /// </summary>
    public static (Template Enemy, int Weight)[] AnimalsAt(Vector3 position) =>
        Herds[Math.Min(Herds.Length - 1, (int)(Island.DangerAt(position) * (Herds.Length + 1)))];
}
