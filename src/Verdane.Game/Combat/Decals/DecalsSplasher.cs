/*
 * Casts rays from its own position and asks the decals placer for a mark of random scale wherever
 * one lands.
 */
namespace Verdane.Game.Combat;

/// <summary>Throws marks on whatever is around it.</summary>
public sealed class DecalsSplasher : Component
{
    internal float maxDistance;
    internal LayerMask layerMask;
    internal DecalSourceType sourceType;
    internal MinMax<float> scaleRange;
    internal int count;

    public void SplashDecals(Vector3 mainDirection)
    {
        // Counting from 1 leaves one ray for the main direction: a count of 5 gives four random
        // rays and that one. A count of 0 or 1 gives it alone.
        for (var i = 1; i < count; i++)
            TryToPlaceDecal(new Vector3(Rng.Range(-1f, 1f), Rng.Range(-1f, 1f), Rng.Range(-1f, 1f)).Normalized);
        TryToPlaceDecal(mainDirection.Normalized);
    }

    public void TryToPlaceDecal(Vector3 direction)
    {
        if (!Probe.CastRay(Transform.Position, direction, out var hit, maxDistance, layerMask, triggers: false))
            return;
        var scale = Rng.Range(scaleRange.Min, scaleRange.Max);
        DecalsPlacerController.Current?.PlaceDecal(sourceType, hit.Collider, hit.Point, hit.Normal, direction, scale);
    }
}
