/*
 * Keeps one bit mask per layer and writes both halves of a pair, so that testing either side gives
 * the same answer.
 */
namespace Verdane.Engine.Physics;

/// <summary>Decides which colliders notice each other.</summary>
internal sealed class CollisionRules
{
    private readonly int[] masks = [.. Enumerable.Repeat(~0, Layers.Count)];

    public int MaskOf(int layer) => masks[layer];

    public void SetLayersCollide(int a, int b, bool collide)
    {
        masks[a] = collide ? masks[a] | (1 << b) : masks[a] & ~(1 << b);
        masks[b] = collide ? masks[b] | (1 << a) : masks[b] & ~(1 << a);
    }

    /// <summary>
    /// The null test lets two colliders without a body meet, although their bodies compare equal.
    /// </summary>
    public bool Allows(ColliderEntry a, ColliderEntry b) =>
        (masks[a.Layer] & (1 << b.Layer)) != 0 && (a.Body is null || a.Body != b.Body) && !a.Ignores(b);
}
