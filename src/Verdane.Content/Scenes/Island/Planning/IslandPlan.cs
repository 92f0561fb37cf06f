namespace Verdane.Content.Scenes;

/// <summary>The whole island as plain data, with no scene objects, so that it can be drawn up on a worker thread and then shared.</summary>
internal sealed class IslandPlan
{
    private IslandPlan() => Scenery = new Scenery(Footprints);

    public Ground Ground { get; } = new();

    public Footprints Footprints { get; } = new();

    public Scenery Scenery { get; }

    public List<Anchor> Anchors { get; } = [];

    public static IslandPlan Draw(Action<float> report)
    {
        var plan = new IslandPlan();
        var ground = plan.Ground;

        // Each step takes only the ground that the steps before it have left.
        Action[] steps =
        [
            () => Ground.ForEachPoint((index, spot) => ground.Heights[index] = Landform.HeightAt(spot)),
            .. Roads.All.Select(road => (Action)(() => RoadWorks.Grade(ground, road))),
            () => GroundCover.Paint(ground),
            .. Roads.All.Select(road => (Action)(() => RoadWorks.Surface(plan, road))),
            .. Places.All.Select(place => (Action)(() => place.Dress(new Site(plan, place, place.Spot)))),
            () => Roadside.Dress(new Site(plan, Places.Wilds, Vector2.Zero)),
            () => Places.Wilds.Dress(new Site(plan, Places.Wilds, Vector2.Zero)),
            () => new Wilderness(plan).Grow(),
        ];
        for (var i = 0; i < steps.Length; i++)
        {
            steps[i]();
            report((i + 1f) / steps.Length);
        }

        return plan;
    }
}
