/*
 * Grow sows the island in two passes over a square grid: trees and rocks in wide cells, then
 * undergrowth in narrow ones. Sow gives each cell at most one model, chosen by Habitats, and Plant
 * poses it and adds it to the plan's scenery. Footprints are only read here, so roads and scenes
 * must have staked theirs before Grow runs.
 */
namespace Verdane.Content.Scenes;

/// <summary>
/// Grows trees, rocks and undergrowth on whatever ground is left. Each grid cell throws dice of its own, so a change in one corner
/// of the island moves nothing elsewhere.
/// </summary>
internal sealed class Wilderness(IslandPlan plan)
{
    private const float Reach = 310;
    private const float DeepestRoots = 1.2f;

    private Ground Ground => plan.Ground;

    public void Grow()
    {
        var habitats = new Habitats(plan);
        Sow(cellSize: 4, salt: 10, room: 1.6f, Claim.Used | Claim.Open | Claim.Barren, habitats.TreeOrRock);
        Sow(cellSize: 1.7f, salt: 20, room: 0.1f, Claim.Used | Claim.Barren, habitats.Undergrowth);
    }

    private void Sow(float cellSize, int salt, float room, Claim avoid, Func<Vector2, RandomStream, Model?> choose)
    {
        var cells = (int)(Reach / cellSize);
        for (var z = -cells; z <= cells; z++)
        {
            for (var x = -cells; x <= cells; x++)
            {
                // The salt gives the two passes different seeds for cells with the same indices.
                var dice = new RandomStream((int)(Hash.Unit(x, z, salt) * int.MaxValue));
                var spot = new Vector2(x + dice.Range(0, 0.85f), z + dice.Range(0, 0.85f)) * cellSize;
                if (Ground.DepthAt(spot) < DeepestRoots && choose(spot, dice) is { } model && !plan.Footprints.Touches(spot, room, avoid))
                    Plant(model, spot, dice);
            }
        }
    }

    private void Plant(Model model, Vector2 spot, RandomStream dice)
    {
        var position = model == Plants.LilyPads ? spot.OnGround(Landform.LakeLevel) : Ground.PointAt(spot);
        var liesFlat = model.Material == Finishes.Litter || model == Trees.FallenLog || model == ShoreProps.Driftlog;
        var lean = liesFlat ? Quaternion.Between(Vector3.Up, Ground.NormalAt(spot)) : Quaternion.Identity;
        var (shade, turn) = (dice.Range(0.92f, 1.08f), dice.Range(0f, 360));
        // A slope's normal leans downhill, so wrack and rock shelves face down the slope. The
        // random turn is drawn even then, which keeps the later draws in step.
        var yaw = model == ShoreProps.Wrack || Rocks.Shelves.Contains(model) ? Ground.NormalAt(spot).Yaw : turn;
        plan.Scenery.Add(new PlacedProp(model, new Pose(position, lean * Quaternion.FromYaw(yaw)))
        {
            Scale = new Vector3(dice.Range(0.85f, 1.27f)),
            Tint = new Color(shade + dice.Range(0, 0.05f), shade, shade),
        });
    }
}
