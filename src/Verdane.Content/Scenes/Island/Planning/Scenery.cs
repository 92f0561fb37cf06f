namespace Verdane.Content.Scenes;

/// <summary>Everything that stands on the island.</summary>
internal sealed class Scenery(Footprints footprints)
{
    /// <summary>Floors and kerbs are solid too, but are walked over.</summary>
    private const float StepHeight = 0.35f;

    private const float BushHeight = 0.6f;
    private const float HeadHeight = 2.2f;

    public List<PlacedProp> Props { get; } = [];

    public List<(Building Building, Pose Pose)> Buildings { get; } = [];

    /// <summary>The marks of all props, in world space.</summary>
    public List<Mark> Marks { get; } = [];

    public IEnumerable<Mark> MarksNamed(string name) => Marks.Where(mark => mark.Name == name);

    public void Add(PlacedProp placement)
    {
        Props.Add(placement);

        // Paving follows the finished ground, so it is not built, nor asked for marks, until the plan is complete.
        if (placement.Model.Material == Finishes.Paving)
            return;

        var size = placement.Model.Bounds.Size * placement.Scale;
        if (size.Y is > BushHeight and < HeadHeight)
            footprints.Stake(placement.Pose.Position.XZ, MathF.Min(size.X, size.Z) / 2, Claim.Covered);

        foreach (var local in placement.Model.Marks)
        {
            var mark = local.Moved(placement.ToWorld);
            Marks.Add(mark);
            var (bottom, top) = (local.Position.Y - local.Size.Y / 2, local.Position.Y + local.Size.Y / 2);
            if (mark.Name == Mark.Solid && top > StepHeight && bottom < 2)
                footprints.Stake(new Pose(mark.Position, mark.Rotation), mark.Size, Claim.Solid | Claim.Used);
        }
    }

    /// <summary>What the picture shows for a model: the shell of a building brings its roof along, unless that comes off.</summary>
    public Model Shown(Model model) =>
        !FrontEnd.Current.LiftsRoofs && Buildings.Find(entry => entry.Building.Shell == model).Building is { } building ? building.Whole : model;

    public void BakeMeshes()
    {
        var models = Props.Select(prop => prop.Model)
            .Concat(Buildings.SelectMany(entry => new[] { entry.Building.Roof, Shown(entry.Building.Shell) })).Distinct();
        Parallel.ForEach(models, model => _ = model.Mesh);
    }
}
