/*
 * Records claims on the ground as flags in a square grid of half-metre cells centred on the
 * island's origin. Stake adds flags to the cells under a circle or a turned box, and Touches asks
 * whether a circle meets any of them. Claims are only added, never lifted, so the answers depend
 * on what has been staked before.
 */
namespace Verdane.Content.Scenes;

/// <summary>A fine grid of what stands where.</summary>
internal sealed class Footprints
{
    private const float CellSize = 0.5f;
    private const int Cells = (int)(Ground.HalfSize * 2 / CellSize);

    private readonly Claim[] claims = new Claim[Cells * Cells];

    public void Stake(Vector2 center, float radius, Claim claim)
    {
        foreach (var (index, spot) in Around(center, radius))
        {
            // Judged by the cell's centre, with a quarter metre to spare; Around also yields the
            // corners of the square.
            if (Vector2.Distance(spot, center) <= radius + CellSize / 2)
                claims[index] |= claim;
        }
    }

    /// <summary>Claims the ground under a box, whose tilt is ignored.</summary>
    public void Stake(Pose pose, Vector3 size, Claim claim)
    {
        // The added quarter metre lets even a box without width claim cells.
        var half = size.XZ / 2 + new Vector2(CellSize / 2);
        var yaw = pose.Forward.Yaw;
        var (right, forward) = (Vector2.UnitX.Rotated(-yaw), Vector2.UnitY.Rotated(-yaw));
        // Half the diagonal reaches every corner, whichever way the box is turned.
        foreach (var (index, spot) in Around(pose.Position.XZ, half.Length()))
        {
            var offset = spot - pose.Position.XZ;
            if (MathF.Abs(Vector2.Dot(offset, right)) <= half.X && MathF.Abs(Vector2.Dot(offset, forward)) <= half.Y)
                claims[index] |= claim;
        }
    }

    /// <summary>
    /// One shared flag is enough, so Claim.None never touches anything.
    /// </summary>
    public bool Touches(Vector2 center, float radius, Claim claim)
    {
        for (var z = Line(center.Y - radius); z <= Line(center.Y + radius); z++)
        {
            for (var x = Line(center.X - radius); x <= Line(center.X + radius); x++)
            {
                if ((claims[z * Cells + x] & claim) != 0 && Vector2.Distance(SpotOf(x, z), center) <= radius + CellSize * 0.75f)
                    return true;
            }
        }

        return false;
    }

    private static IEnumerable<(int Index, Vector2 Spot)> Around(Vector2 center, float reach)
    {
        for (var z = Line(center.Y - reach); z <= Line(center.Y + reach); z++)
        {
            for (var x = Line(center.X - reach); x <= Line(center.X + reach); x++)
                yield return (z * Cells + x, SpotOf(x, z));
        }
    }

    private static Vector2 SpotOf(int x, int z) => new Vector2(x + 0.5f, z + 0.5f) * CellSize - new Vector2(Ground.HalfSize);

    /// <summary>
    /// Points beyond the island fall into the border cells. Otherwise 0.7 m from the edge gives
    /// cell 1, whose centre is at 0.75 m.
    /// </summary>
    private static int Line(float coordinate) => Scalar.Clamp((int)((coordinate + Ground.HalfSize) / CellSize), 0, Cells - 1);
}
