/*
 * Chooses a model for a spot, or null for nothing, without placing it or claiming ground.
 * TreeOrRock and Undergrowth are separate questions, each a chain of tests on slope, water, sand
 * and growth in which the first match decides. Heights, growth and claims are read from the plan
 * as they stand, so they must be in place beforehand. Rolls come from the caller's stream, so
 * reordering them changes what later spots receive.
 */
namespace Verdane.Content.Scenes;

/// <summary>Decides what, if anything, grows or lies at a spot. A model listed twice is twice as common.</summary>
internal sealed class Habitats(IslandPlan plan)
{
    /// <summary>
    /// Both limits are compared with the upward part of the ground's normal, so smaller means
    /// steeper: 0.75 is about 41 degrees, 0.95 about 18.
    /// </summary>
    private const float CliffSlope = 0.75f;
    private const float BankSlope = 0.95f;

    private static readonly Model[] ForestFloor =
    [
        .. Enumerable.Repeat(Plants.Fern, 4), .. Enumerable.Repeat(Plants.FallenLeaves, 3), .. Plants.Tufts,
        Plants.Bushes[1], Plants.Twigs, Plants.Toadstools, Plants.Clover, Rocks.Stones[0],
    ];

    private static readonly Model[] Meadow =
        [.. Plants.Tufts, .. Plants.Tufts, .. Plants.Tufts, Plants.Clover, Plants.Clover, Plants.Bushes[0], Rocks.Pebbles];

    private static readonly Model[] Heath =
        [.. Enumerable.Repeat(Plants.DryTuft, 7), .. Plants.Tufts, Plants.Bushes[2], Rocks.Pebbles, Rocks.Stones[1]];

    private static readonly Model[] Strand =
    [
        ShoreProps.Footprints, ShoreProps.BirdTracks, ShoreProps.BirdTracks, ShoreProps.Seaweed, Rocks.Shells, Rocks.Shells, Rocks.Pebbles,
        Rocks.Stones[0], Plants.Twigs,
    ];

    private static readonly Model[] WetSand = [ShoreProps.Seaweed, Rocks.Shells, Rocks.Shells, Rocks.Pebbles, Rocks.Stones[0]];

    private static readonly Model[] TideLine =
        [.. Enumerable.Repeat(ShoreProps.Wrack, 7), ShoreProps.Seaweed, Rocks.Shells, Plants.Twigs, StreetProps.Planks];

    private static readonly Model[] Lawn = [.. Plants.Tufts, Plants.Clover, Plants.DryTuft];
    private static readonly Model[] BareGround = [.. Enumerable.Repeat(Rocks.Grit, 4), Rocks.Pebbles, Plants.Tufts[0]];
    private static readonly Model[] Deadfall = [.. Rocks.Boulders, Trees.Stump, Trees.FallenLog];
    private static readonly Model[] Jetsam = [ShoreProps.Driftlog, Rocks.Boulders[0]];

    /// <summary>
    /// Shares its type's name, so instance calls reach the plan's ground while Ground.IndexNear
    /// still resolves to the type.
    /// </summary>
    private Ground Ground => plan.Ground;

    public Model? TreeOrRock(Vector2 spot, RandomStream dice)
    {
        // Depth is negative on dry land, hence the sign.
        var aboveWater = -Ground.DepthAt(spot);
        // Tested before water and beach, so a cliff gets rock even there, and never null.
        if (Ground.NormalAt(spot).Y < CliffSlope)
        {
            var face = Vector2.Distance(spot, Places.Quarry.Spot) < 45 ? Rocks.Ledges : Rocks.Crags;
            return dice.Pick(aboveWater < 3 ? Rocks.Boulders : face);
        }

        if (aboveWater < 0.5f)
            return Maybe(0.025f, Rocks.Boulders, dice);
        // A failed palm roll still leaves a chance of jetsam: on the high southern sand 16% palms,
        // then 6% of the remaining 84%, about 5%.
        if (IsBeach(spot))
            return Maybe(aboveWater > 0.9f && spot.Y < -60 ? 0.16f : 0, Trees.Palms, dice) ?? Maybe(0.06f, Jetsam, dice);
        if (Ground.NormalAt(spot).Y < BankSlope && Banks.FaceAt(spot) > 0.5f)
            return Maybe(0.7f, Rocks.Shelves, dice);
        if (IsBare(spot))
            return null;
        // Places are planted thinly, except the hunting wood, which falls through to the woodland
        // odds.
        if (Places.At(spot.OnGround()) is { } place && place != Places.HuntingWood)
            return Maybe(0.06f, TreesAt(spot, dice), dice);
        // Woodland 0 gives 7% trees and woodland 1 gives 56%; deadfall gets 7% of the misses.
        // TreesAt runs before the roll, so it uses up dice even where no tree grows.
        return Maybe(float.Lerp(0.07f, 0.56f, Landform.Woodland(spot)), TreesAt(spot, dice), dice) ?? Maybe(0.07f, Deadfall, dice);
    }

    public Model? Undergrowth(Vector2 spot, RandomStream dice)
    {
        var depth = Ground.DepthAt(spot);
        // Water above sea level is inland. The margin takes in the bank up to 25 cm above the
        // surface, so reeds also stand on its edge.
        if (Landform.WaterLevelAt(spot) > Island.SeaLevel && depth > -0.25f)
            return WaterPlant(spot, depth, dice);
        if (depth > 0 || Ground.NormalAt(spot).Y < CliffSlope)
            return null;
        if (IsBeach(spot))
        {
            var isDune = depth < -0.9f && Landform.Wobble(spot, 7, 23) > 0.01f;
            // The tide line rolls first. Away from it a dune has 60% dry tufts, and the other 40%
            // still get the 24% roll for strand finds.
            return Maybe(0.7f * GroundCover.TideMark(spot, -depth), TideLine, dice)
                ?? (isDune && dice.Chance(0.6f) ? Plants.DryTuft : Maybe(0.24f, depth > -0.65f ? WetSand : Strand, dice));
        }

        return IsBare(spot) ? Maybe(0.35f, BareGround, dice) : Maybe(0.66f, PlantsAt(spot, dice), dice);
    }

    private static Model? Maybe(float chance, Model[] models, RandomStream dice) => dice.Chance(chance) ? dice.Pick(models) : null;

    /// <summary>
    /// Noise leaves some stretches of water empty. Elsewhere reeds fill the shallows below 35 cm,
    /// lily pads take 30% of spots down to 1.1 m, and deeper water stays bare.
    /// </summary>
    private static Model? WaterPlant(Vector2 spot, float depth, RandomStream dice)
    {
        if (Landform.Wobble(spot, 9, 22) < 0)
            return null;
        if (depth < 0.35f)
            return Plants.Reeds;
        return depth < 1.1f && dice.Chance(0.3f) ? Plants.LilyPads : null;
    }

    /// <summary>Trees grow in stands of one kind. Pines and dead wood take over as the danger rises.</summary>
    private static Model[] TreesAt(Vector2 spot, RandomStream dice)
    {
        // Squaring keeps dead wood rare at middling danger: 0.5 gives 5.5%, 1 gives 22%.
        var danger = Island.DangerAt(spot.OnGround());
        if (dice.Chance(danger * danger * 0.22f) || Vector2.Distance(spot, Places.Graveyard.Spot) < 45)
            return Trees.Dead;

        // The small random shift blurs the borders between stands. Danger 1 adds 0.3, so pines
        // then begin at -0.08 instead of 0.22.
        return (Landform.Wobble(spot, 45, 21) + dice.Range(-0.12f, 0.12f) + danger * 0.3f) switch
        {
            > 0.22f => Trees.Pines,
            > 0.02f => Trees.Oaks,
            > -0.06f => Trees.Birches,
            _ => Trees.Maples,
        };
    }

    /// <summary>Flowers come in drifts of one colour, and bushes in thickets.</summary>
    private Model[] PlantsAt(Vector2 spot, RandomStream dice)
    {
        // Checked first, so that clearings get no bushes or ferns even inside woodland.
        if (plan.Footprints.Touches(spot, 0.5f, Claim.Open))
            return Lawn;
        if (dice.Chance(Landform.Woodland(spot)))
            return ForestFloor;

        // Spots in the same 14-metre square share one flower. Rounding down keeps -5 and 5 in
        // different squares, where a cast would join them.
        var bloom = (int)(Hash.Unit(Scalar.Floor(spot.X / 14), Scalar.Floor(spot.Y / 14)) * Plants.Flowers.Length);
        return Landform.Wobble(spot, 8, 24) switch
        {
            > 0.1f => [Plants.Flowers[bloom]],
            < -0.2f => Plants.Bushes,
            _ => GroundCover.Dryness(spot) > 0.5f ? Heath : Meadow,
        };
    }

    /// <summary>
    /// Ground 3 m or higher is ruled out before its sandiness is worked out.
    /// </summary>
    private bool IsBeach(Vector2 spot) => Ground.HeightAt(spot) is < 3 and var height && Landform.Sandiness(spot, height) > 0.5f;

    private bool IsBare(Vector2 spot) => Ground.Growth[Ground.IndexNear(spot)] < 0.22f;
}
