/*
 * Listens to the firearm while enabled and passes its hits on to the current decal placer; without
 * a placer no mark is left. Unsubscribing on disable keeps a re-enabled component from marking a
 * hit twice.
 */
namespace Verdane.Game.Combat;

/// <summary>Leaves a mark wherever a firearm's bullet lands.</summary>
public sealed class BulletHitEffectsController : Component
{
    [Wired] internal FirearmBehavior firearm;

    protected override void OnEnable()
    {
        base.OnEnable();
        firearm.OnBulletHit += PlaceMark;
    }

    protected override void OnDisable()
    {
        firearm.OnBulletHit -= PlaceMark;
        base.OnDisable();
    }

    private static void PlaceMark(CastHit hit, Vector3 direction, float bulletSize) =>
        DecalsPlacerController.Current?.PlaceDecal(DecalSourceType.BulletHit, hit.Collider, hit.Point, hit.Normal, direction, bulletSize);
}
