namespace Verdane.Content.Scenes;

/// <summary>
/// Grows trees, rocks and undergrowth on whatever ground is left. Each grid cell decides from its own coordinates, so a change in
/// one corner of the island moves nothing elsewhere.
/// </summary>
internal sealed class Wilderness(IslandPlan plan)
{
    private static readonly Model[] ForestFloor =
    [
        Plants.Fern, Plants.Fern, Plants.Fern, Plants.Fern, Plants.Bushes[1], Plants.FallenLeaves, Plants.FallenLeaves, Plants.FallenLeaves,
        Plants.Twigs, Plants.Toadstools, Rocks.Stones[0], Plants.Clover, .. Plants.Tufts,
    ];

    private static readonly Model[] Meadow =
        [.. Plants.Tufts, .. Plants.Tufts, .. Plants.Tufts, .. Plants.Tufts, Plants.Clover, Plants.Clover, Plants.Bushes[0], Rocks.Pebbles];

    private static readonly Model[] Heath =
        [.. Enumerable.Repeat(Plants.DryTuft, 7), .. Plants.Tufts, Plants.Bushes[2], Rocks.Pebbles, Rocks.Stones[1]];

    private static readonly Model[] Strand =
        [Rocks.Shells, Rocks.Pebbles, ShoreProps.Ripples, ShoreProps.Ripples, ShoreProps.Ripples, ShoreProps.Seaweed, Plants.Twigs];

    private static readonly Model[] Debris = [.. Rocks.Boulders, Trees.Stump, Trees.FallenLog];

    private Ground Ground => plan.Ground;

    public void Grow()
    {
        Sow(cellSize: 4, salt: 10, room: 1.6f, Claim.Used | Claim.Open | Claim.Barren, Large);
        Sow(cellSize: 1.7f, salt: 20, room: 0.1f, Claim.Used | Claim.Barren, Small);
    }

    private static Model Pick(Model[] models, float roll) => models[(int)(roll * 997) % models.Length];

    private static Model TreeFor(Vector2 spot, float roll)
    {
        var danger = Island.DangerAt(spot.OnGround());
        var stand = Landform.Wobble(spot, 45, 21) + (roll * 31 % 1 - 0.5f) * 0.25f;
        if (roll * 53 % 1 < danger * danger * 0.22f || Vector2.Distance(spot, Places.Graveyard.Spot) < 45)
            return Pick(Trees.Dead, roll);

        return Pick((stand + danger * 0.3f) switch
        {
            > 0.22f => Trees.Pines,
            > 0.0f => Trees.Oaks,
            > -0.08f => Trees.Birches,
            _ => Trees.Maples,
        }, roll);
    }

    private void Sow(float cellSize, int salt, float room, Claim avoid, Func<Vector2, float, Model?> choose)
    {
        var cells = (int)(310 / cellSize);
        for (var z = -cells; z <= cells; z++)
        {
            for (var x = -cells; x <= cells; x++)
            {
                var spot = new Vector2(x + Hash.Unit(x, z, salt) * 0.85f, z + Hash.Unit(x, z, salt + 1) * 0.85f) * cellSize;
                if (Ground.DepthAt(spot) < 1.2f && choose(spot, Hash.Unit(x, z, salt + 2)) is { } model && !plan.Footprints.Touches(spot, room, avoid))
                    Plant(model, spot, Hash.Unit(x, z, salt + 3), Hash.Unit(x, z, salt + 4));
            }
        }
    }

    private void Plant(Model model, Vector2 spot, float size, float turn)
    {
        var position = model == Plants.LilyPads ? spot.OnGround(Landform.LakeLevel) : Ground.PointAt(spot);
        var liesFlat = model.Material == Finishes.Litter || model == Trees.FallenLog;
        var lean = liesFlat ? Quaternion.Between(Vector3.Up, Ground.NormalAt(spot)) : Quaternion.Identity;
        var shade = 0.92f + size * 7 % 1 * 0.16f;
        plan.Scenery.Add(new PlacedProp(model, new Pose(position, lean * Quaternion.FromYaw(turn * 360)))
        {
            Scale = new Vector3(0.85f + size * 0.42f),
            Tint = new Color(shade + turn * 5 % 1 * 0.05f, shade, shade),
        });
    }

    private Model? Large(Vector2 spot, float roll)
    {
        var depth = Ground.DepthAt(spot);
        if (Ground.NormalAt(spot).Y < 0.78f)
        {
            var isQuarry = Vector2.Distance(spot, Places.Quarry.Spot) < 45;
            return depth > -3 ? Pick(Rocks.Boulders, roll) : Pick(isQuarry ? Rocks.Ledges : Rocks.Crags, roll);
        }

        if (depth > -0.5f)
            return roll < 0.025f ? Pick(Rocks.Boulders, roll) : null;
        if (Landform.Sandiness(spot, -depth) > 0.5f)
        {
            var palms = spot.Y < -60 && depth < -0.9f ? 0.16f : 0;
            return roll < palms ? Pick(Trees.Palms, roll) : roll > 0.94f ? Pick([ShoreProps.Driftlog, Rocks.Boulders[0]], roll) : null;
        }

        if (Ground.Growth[Ground.IndexNear(spot)] < 0.25f)
            return null;

        var isSettled = Places.At(spot.OnGround()) is { } place && place != Places.HuntingWood;
        var trees = isSettled ? 0.06f : float.Lerp(0.06f, 0.56f, Landform.Woodland(spot));
        return roll < trees ? TreeFor(spot, roll) : roll > 0.95f && !isSettled ? Pick(Debris, roll) : null;
    }

    private Model? Small(Vector2 spot, float roll)
    {
        var depth = Ground.DepthAt(spot);
        if (Landform.WaterLevelAt(spot) == Landform.LakeLevel && depth > -0.25f)
        {
            var isBed = Landform.Wobble(spot, 9, 22) > 0;
            return !isBed ? null : depth < 0.35f ? Plants.Reeds : depth < 1.1f && roll < 0.3f ? Plants.LilyPads : null;
        }

        if (depth > 0 || Ground.NormalAt(spot).Y < 0.75f)
            return null;
        if (depth > -1.7f && Landform.Sandiness(spot, -depth) > 0.5f)
            return roll < 0.24f ? Pick(Strand, roll) : roll > 0.4f && depth < -0.9f && Landform.Wobble(spot, 7, 23) > 0.03f ? Plants.DryTuft : null;
        if (Ground.Growth[Ground.IndexNear(spot)] < 0.2f)
            return roll < 0.08f ? Rocks.Pebbles : roll < 0.3f ? Rocks.Grit : roll > 0.95f ? Plants.Tufts[0] : null;
        if (roll > 0.66f)
            return null;
        if (plan.Footprints.Touches(spot, 0.5f, Claim.Open))
            return Pick([.. Plants.Tufts, Plants.Clover, Plants.DryTuft], roll);
        if (roll * 17 % 1 < Landform.Woodland(spot))
            return Pick(ForestFloor, roll);

        // Flowers come in drifts of one colour, and bushes in thickets.
        var drift = Landform.Wobble(spot, 8, 24);
        if (drift > 0.1f)
            return Plants.Flowers[(int)(Noise.Cell(Scalar.Floor(spot.X / 14), Scalar.Floor(spot.Y / 14), 25) * Plants.Flowers.Length)];
        return Pick(drift < -0.2f ? Plants.Bushes : GroundCover.Dryness(spot) > 0.5f ? Heath : Meadow, roll);
    }
}
