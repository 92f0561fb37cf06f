/*
 * Makes rough balls by splitting the faces of an icosahedron, pushing new corners out to the unit
 * sphere, then jittering and scaling the result.
 */
namespace Verdane.Content.Models;

/// <summary>Lumpy shapes: rocks, foliage, sacks, flesh.</summary>
public static class BlobShapes
{
    /// <summary>A rough ball of even facets centred on the origin: 20 triangles at detail 0, 80 at 1, 320 at 2.</summary>
    public static Piece Blob(this MeshBuilder m, float radius, Color color, float roughness = 0.15f, int detail = 0)
    {
        // Ten corners, 36 degrees apart, alternate above and below the middle. The remainder makes
        // step 10 give exactly the corner of step 0, which closes the ring.
        static Vector3 Waist(int step) =>
            new(float.SinPi(step % 10 / 5f) * 0.894f, step % 2 == 0 ? 0.447f : -0.447f, float.CosPi(step % 10 / 5f) * 0.894f);

        void Facet(Vector3 a, Vector3 b, Vector3 c, int splits)
        {
            // Only zero ends the recursion, so detail must not be negative.
            if (splits == 0)
            {
                m.Triangle(a, b, c, color);
                return;
            }

            var (ab, bc, ca) = ((a + b).Normalized, (b + c).Normalized, (c + a).Normalized);
            Facet(a, ab, ca, splits - 1);
            Facet(ab, b, bc, splits - 1);
            Facet(ca, bc, c, splits - 1);
            Facet(ab, bc, ca, splits - 1);
        }

        var start = m.Here;
        for (var step = 0; step < 10; step += 2)
        {
            Facet(Vector3.UnitY, Waist(step), Waist(step + 2), detail);
            Facet(Waist(step), Waist(step + 1), Waist(step + 2), detail);
            Facet(Waist(step + 1), Waist(step + 3), Waist(step + 2), detail);
            Facet(-Vector3.UnitY, Waist(step + 3), Waist(step + 1), detail);
        }

        // Jitter comes before the scale, so roughness is a share of the radius.
        return m.Since(start).Jitter(roughness).Scale(radius);
    }
}
