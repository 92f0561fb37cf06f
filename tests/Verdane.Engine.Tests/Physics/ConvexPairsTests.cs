/*
 * Checks the distance, normal and overlap that ConvexPairs finds for parallel capsules, whose
 * nearest points need not be unique, against a copy of one of them tilted by 0.002 radians. The
 * pairs are random but seeded, and a spread of 0 puts both centres in the same spot.
 */
namespace Verdane.Engine.Tests.Physics;

public sealed class ConvexPairsTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(0.3f)]
    [InlineData(2)]
    public void ParallelCapsulesAreAsFarApartAsAlmostParallelOnes(float spread)
    {
        Rng.Seed(3);
        var slant = Quaternion.CreateFromAxisAngle(Vector3.UnitX, 0.002f);
        for (var pair = 0; pair < 300; pair++)
        {
            var solid = Convex.Capsule(new(5, 1, 2), Vector3.Up * Rng.Range(0f, 1), Rng.Range(0.1f, 0.6f));
            var halfAxis = Vector3.Up * Rng.Range(-1f, 1);
            var offset = new Vector3(Rng.Range(-spread, spread), Rng.Range(-spread, spread), Rng.Range(-spread, spread));
            var obstacle = Convex.Capsule(solid.Center + offset, halfAxis, Rng.Range(0.1f, 0.6f));
            var slanted = obstacle with { A = Vector3.Transform(halfAxis, slant) };

            var gap = ConvexPairs.Separation(solid, obstacle);
            var expected = ConvexPairs.Separation(solid, slanted);
            // Tilting moves the end of a half axis of length 1 by 0.002, well within the
            // tolerance.
            Assert.Equal(expected.Distance, gap.Distance, 0.02f);
            Assert.Equal(1, gap.Normal.Length(), 1e-4f);
            Assert.Equal(gap.Distance <= 0, ConvexPairs.Overlap(solid, obstacle));

            // Moved out along the normal, it just touches.
            var moved = solid.At(solid.Center - gap.Normal * gap.Distance);
            // Normal points from obstacle to solid and an overlap counts negative: at -0.2 the
            // solid went 0.2 along the normal, at 0.3 it went 0.3 against it.
            Assert.Equal(0, ConvexPairs.Separation(moved, slanted).Distance, 0.02f);
        }
    }
}
