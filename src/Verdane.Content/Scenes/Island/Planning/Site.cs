namespace Verdane.Content.Scenes;

/// <summary>Dresses a part of the island. Coordinates are metres east and north of the site's origin.</summary>
internal sealed class Site(IslandPlan plan, Place place, Vector2 origin)
{
    /// <summary>The wrecks without a livery.</summary>
    private static readonly Model[] PrivateWrecks = Cars.Wrecks[..^2];

    private readonly RandomStream random = new(Hash.Of(place.Name) + (int)origin.X * 1000 + (int)origin.Y);

    public RandomStream Random => random;

    public IslandPlan Plan => plan;

    public Place Place => place;

    public Ground Ground => plan.Ground;

    /// <summary>A site of the same place with its origin moved.</summary>
    public Site At(float x, float z) => new(plan, place, Spot(x, z));

    public bool IsFree(float x, float z, float radius) =>
        Ground.IsWalkable(Spot(x, z)) && !plan.Footprints.Touches(Spot(x, z), radius, Claim.Used);

    /// <summary>Whether the ground is dry, and level enough to build on, all around a point.</summary>
    public bool IsLevel(float x, float z, float radius) => Enumerable.Range(0, 6).All(i =>
    {
        var spot = Spot(x, z) + Vector2.UnitX.Rotated(i * 60) * radius;
        return Ground.IsWalkable(spot) && MathF.Abs(Ground.HeightAt(spot) - Ground.HeightAt(Spot(x, z))) < radius * 0.18f;
    });

    /// <summary>Stands a model upright on the ground.</summary>
    public void Put(Model model, float x, float z, float facing = Facing.South, float scale = 1, float lift = 0) =>
        Add(new PlacedProp(model, new Pose(Ground.PointAt(Spot(x, z)) + Vector3.Up * lift, facing)) { Scale = new Vector3(scale) });

    /// <summary>Like <see cref="Put"/>, but what is wider than it is tall leans with the slope.</summary>
    public void Lay(Model model, float x, float z, float facing = Facing.South, float scale = 1)
    {
        var size = model.Bounds.Size;
        var lean = size.Y < MathF.Max(size.X, size.Z) ? Quaternion.Between(Vector3.Up, Ground.NormalAt(Spot(x, z))) : Quaternion.Identity;
        Add(new PlacedProp(model, new Pose(Ground.PointAt(Spot(x, z)), lean * Quaternion.FromYaw(facing))) { Scale = new Vector3(scale) });
    }

    /// <summary>Puts a model at a height above the water's surface.</summary>
    public void Float(Model model, float x, float z, float facing, float lift = 0) =>
        Add(new PlacedProp(model, new Pose(Spot(x, z).OnGround(Landform.WaterLevelAt(Spot(x, z)) + lift), facing)));

    /// <summary>Puts up a building, with a chest anchor indoors.</summary>
    public void Build(Building building, float x, float z)
    {
        var pose = new Pose(Ground.PointAt(Spot(x, z)), Facing.South);
        Add(new PlacedProp(building.Shell, pose));
        plan.Scenery.Buildings.Add((building, pose));
        plan.Footprints.Stake(pose, building.Interior, Claim.Kept);

        var doorstep = (pose * new Vector3(0, 0, building.Interior.Z / 2 + 1.5f)).XZ;
        plan.Footprints.Stake(doorstep, 1.8f, Claim.Used | Claim.Kept);
        Ground.Wear(doorstep, doorstep, 1.5f, Palette.Dirt);
        var size = (pose.Rotation * building.Interior).XZ;
        this.Field(Palette.Dirt.Mix(Palette.Moss, 0.4f), x, z, MathF.Abs(size.X) + 2, MathF.Abs(size.Y) + 2);
        foreach (var loot in building.Shell.MarksNamed(PropMarks.Loot))
            plan.Anchors.Add(new Anchor(place, AnchorKind.Chest, building.Shell.Name, pose * new Pose(loot.Position, loot.Rotation), 0.6f));
    }

    /// <summary>Runs lengths of fence from corner to corner, stretched a little to fit.</summary>
    public void Fence(Model length, params ReadOnlySpan<(float X, float Z)> corners) => Fence(length, Color.White, corners);

    public void Fence(Model length, Color tint, params ReadOnlySpan<(float X, float Z)> corners)
    {
        for (var corner = 1; corner < corners.Length; corner++)
        {
            var (start, end) = (Spot(corners[corner - 1].X, corners[corner - 1].Z), Spot(corners[corner].X, corners[corner].Z));
            var count = Math.Max(1, Scalar.Round(Vector2.Distance(start, end) / Fences.Length));
            for (var i = 0; i < count; i++)
            {
                var from = Ground.PointAt(Vector2.Lerp(start, end, (float)i / count));
                var to = Ground.PointAt(Vector2.Lerp(start, end, (i + 1f) / count));
                var rotation = Quaternion.Look(to - from) * Quaternion.FromYaw(90);
                var stretch = new Vector3(Vector3.Distance(from, to) / Fences.Length, 1, 1);
                Add(new PlacedProp(length, new Pose((from + to) / 2, rotation)) { Scale = stretch, Tint = tint });
            }
        }
    }

    /// <summary>Plants a rough grid whose south-west corner is given, leaving out spots that are taken.</summary>
    public void Rows(Model[] models, float x, float z, (int Count, float Step) east, (int Count, float Step) north, float turn = 180)
    {
        for (var i = 0; i < east.Count * north.Count; i++)
        {
            var spot = new Vector2(x + i % east.Count * east.Step, z + i / east.Count * north.Step) + random.InCircle() * east.Step * 0.1f;
            var (model, facing, scale) = (random.Pick(models), Facing.South + random.Range(-turn, turn), random.Range(0.9f, 1.1f));
            if (!plan.Footprints.Touches(Spot(spot.X, spot.Y), 0.4f, Claim.Solid | Claim.Kept))
                Put(model, spot.X, spot.Y, facing, scale);
        }
    }

    /// <summary>Strews up to <paramref name="count"/> models over the free ground of a circle.</summary>
    public void Strew(Model[] models, float x, float z, float radius, int count)
    {
        for (var i = 0; i < count; i++)
        {
            var spot = new Vector2(x, z) + random.InCircle() * radius;
            var (model, facing, scale) = (random.Pick(models), random.Range(0f, 360), random.Range(0.85f, 1.15f));
            var blocks = model.Marks.Count > 0;
            var room = blocks ? MathF.Min(model.Bounds.Size.XZ.Length() / 2 + 0.6f, 2.2f) : 0.3f;
            var isTree = model.Material == Finishes.Canopy || model.Material == Finishes.Needles;
            var avoid = (blocks ? Claim.Open : Claim.None) | (isTree ? Claim.Barren : Claim.None);
            if (IsFree(spot.X, spot.Y, room) && !plan.Footprints.Touches(Spot(spot.X, spot.Y), 1, avoid))
                Lay(model, spot.X, spot.Y, facing, scale);
        }
    }

    /// <summary>The island's X and Z of a point of the site.</summary>
    public Vector2 Spot(float x, float z) => origin + new Vector2(x, z);

    private void Add(PlacedProp placement)
    {
        if (PrivateWrecks.Contains(placement.Model))
            placement = placement with { Tint = Weathered(placement.Pose.Position.XZ) };

        plan.Scenery.Add(placement);

        // Plants may grow under a tree's crown, and under whatever else reaches out overhead.
        var box = placement.Model.Bounds;
        var middle = placement.Pose * new Pose(box.Center * placement.Scale);
        if (box.Size.Y < 4.5f || box.Size.XZ.Length() > 8)
            plan.Footprints.Stake(middle, box.Size * placement.Scale * 0.85f, Claim.Used);
    }

    /// <summary>No two wrecks have faded alike: some to green and brown, some to blue.</summary>
    private static Color Weathered(Vector2 spot)
    {
        var light = float.Lerp(0.78f, 1.15f, Hash.Unit((int)spot.X, (int)spot.Y, 1));
        var warmth = float.Lerp(-0.2f, 0.42f, Hash.Unit((int)spot.X, (int)spot.Y, 2));
        return new Color(light * (1 + warmth), light, light * (1 - warmth));
    }
}
