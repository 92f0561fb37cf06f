/*
 * Sets up a practice area around Center: a board, a damage target, three bullseyes and some camp
 * props. Build places them through the Stand overloads, which turn offsets into positions with
 * Spot.
 */
namespace Verdane.Development;

/// <summary>Things to measure weapons and walks by. Coordinates are metres east and north of its middle.</summary>
internal sealed class TestGround(SceneObject root)
{
    public static Vector3 Center { get; } = Island.OnGround(new Vector3(32, 0, -248));

    public Pose Start => new(Spot(0, -2), Facing.North);

    public void Build()
    {
        Stand("Board", -3.6f, 3.4f, Facing.South).AddSolid(TestModels.Board);
        Stand(TestTemplates.DamageTarget, 0, 2.6f, Facing.South);
        // Seen from Start at (0, -2), these are about 6.4, 10.3 and 14.2 metres away, height left
        // aside.
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(4, 3), (6.5f, 6), (9, 9)])
            Stand(PracticeTargets.Bullseye, x, z, Facing.South);

        Stand("Tent", -8.5f, 2, Facing.East).AddSolid(CampProps.Tents[1]);
        Stand("Crates", -7, -4, Facing.East).AddSolid(Goods.Piles[0]);
        Stand("Lantern", 3, -6, Facing.North).AddSolid(CampProps.LanternPost);
        Stand("Log", -5.4f, -0.5f, 60).AddSolid(CampProps.LogSeat);
    }

    /// <summary>
    /// Finds the ground anew for each offset, so things do not simply take the height of Center.
    /// </summary>
    private static Vector3 Spot(float x, float z) => Island.OnGround(Center + new Vector3(x, 0, z));

    /// <summary>
    /// Returns the new object so that a model can be added; the overload for templates needs no
    /// such step.
    /// </summary>
    private SceneObject Stand(string name, float x, float z, float facing) => root.Child(name).At(new Pose(Spot(x, z), facing));

    private void Stand(Template template, float x, float z, float facing) => root.Child(template).At(new Pose(Spot(x, z), facing));
}
