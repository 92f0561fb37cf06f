/*
 * Builds the island once, fills its anchors with still models and offers the camera views that the
 * island sheets share. Building it adds objects to the stage, so a sheet makes one set and takes
 * all its pictures from that.
 */
namespace Verdane.Gallery;

/// <summary>The island in a studio, with a prop on each anchor as the game would put one there.</summary>
internal sealed class IslandSet
{
    /// <summary>
    /// Anchors of a kind that is not listed here stay empty.
    /// </summary>
    private static readonly Dictionary<AnchorKind, Model> Props = new()
    {
        [AnchorKind.Campfire] = CampProps.Campfire,
        [AnchorKind.Chest] = Chests.Wooden.Shut,
        [AnchorKind.Nest] = Targets.Nest,
        [AnchorKind.AirDrop] = Chests.AirDrop.Shut,
        [AnchorKind.Switchboard] = Machines.Switchboard.Shut,
        [AnchorKind.Generator] = Machines.Generator,
        [AnchorKind.Lever] = Machines.Lever.Shut,
        [AnchorKind.Keypad] = Machines.KeypadCase,
        [AnchorKind.Stash] = Chests.Stash.Shut,
        [AnchorKind.Workbench] = CampProps.Workbench,
        [AnchorKind.WaterBarrel] = Goods.WaterBarrel,
        [AnchorKind.Seat] = Furniture.Chair,
        [AnchorKind.Target] = Targets.Bullseye,
        [AnchorKind.Dummy] = Targets.Dummy,
    };

    private readonly Studio studio;

    public IslandSet(Studio studio)
    {
        this.studio = studio;
        var root = new SceneObject("Island");
        Built = Island.Build(root);
        foreach (var (kind, model) in Props)
        {
            foreach (var anchor in Island.Anchors(kind))
                root.Child(model.Name).At(anchor.Pose).Add(model);
        }

        // A second pass over the campfire anchors, which already have their model from the table.
        // It adds the embers and a light one metre above them.
        foreach (var anchor in Island.Anchors(AnchorKind.Campfire))
        {
            var fire = root.Child("Fire").At(anchor.Pose);
            fire.Add(CampProps.Embers);
            fire.Child("Glow").At(0, 1, 0).Add(new PointLight { Color = Palette.Fire, Range = 8, Intensity = 0.8f });
        }
    }

    public BuiltIsland Built { get; }

    /// <summary>
    /// Switch the light through this method rather than through the studio, or the lamps won't
    /// follow the time of day.
    /// </summary>
    public void SetNight(bool isNight)
    {
        studio.SetNight(isNight);
        foreach (var lamp in Built.Lamps)
            lamp.Enabled = isNight;
    }

    /// <summary>The view of the game's camera on someone standing here.</summary>
    public Texture FromAbove(Vector3 position) => studio.Shoot(position + new Vector3(0, 14, -9.8f), position, 55);

    /// <summary>
    /// Only the position is brought to the ground, for an eye height of 1.7 m. The point looked at
    /// keeps its own height plus 3 m.
    /// </summary>
    public Texture FromEyeHeight(Vector3 position, Vector3 towards) =>
        studio.Shoot(Island.OnGround(position) + Vector3.Up * 1.7f, towards + Vector3.Up * 3, 60);
}
