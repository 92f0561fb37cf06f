/*
 * Checks the coarse version of a mesh on generated open pipes: a neck keeps its thickness with at
 * most half the indices, while a tiny knob gets no coarse triangles.
 */
namespace Verdane.Engine.Tests.Rendering;

public class MeshTests
{
    [Fact]
    public void ANeckStaysWholeInFewTrianglesAndASmallKnobDoesNot()
    {
        var neck = Pipe(sides: 12, radius: 0.06f, length: 0.16f);
        Assert.InRange(neck.Coarse.IndexCount, 1, neck.IndexCount / 2);
        Assert.True(MathF.Min(neck.Coarse.Bounds.Size.X, neck.Coarse.Bounds.Size.Z) > 0.06f);
        Assert.Equal(0, Pipe(sides: 12, radius: 0.02f, length: 0.04f).Coarse.IndexCount);
    }

    /// <summary>
    /// Corners come in pairs, even at the bottom and odd at the top, so corner / 2 is the side;
    /// twelve sides stand 30 degrees apart.
    /// </summary>
    private static Mesh Pipe(int sides, float radius, float length) => new()
    {
        Positions =
        [
            .. Enumerable.Range(0, sides * 2).Select(corner =>
                Quaternion.FromYaw(corner / 2 * 360f / sides) * Vector3.Forward * radius + Vector3.Up * (corner % 2 * length)),
        ],
        Indices =
        [
            .. Enumerable.Range(0, sides).Select(side => side * 2).SelectMany(corner =>
            {
                // The remainder closes the ring: with 12 sides, corner 22 is followed by 0.
                var next = (corner + 2) % (sides * 2);
                return new[] { corner, next, corner + 1, next, next + 1, corner + 1 };
            }),
        ],
    };
}
