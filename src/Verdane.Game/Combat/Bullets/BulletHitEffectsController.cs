/*
 * Listens to the firearm from creation on and passes each hit to the current decals placer, with
 * the bullet's size as the mark's scale.
 */
namespace Verdane.Game.Combat;

/// <summary>Leaves a mark wherever a firearm's bullet lands.</summary>
public sealed class BulletHitEffectsController : Component
{
    [Wired] internal FirearmBehavior firearm;

    protected override void OnCreate() => firearm.OnBulletHit += PlaceMark;

    private static void PlaceMark(CastHit hit, Vector3 direction, float bulletSize) =>
        DecalsPlacerController.Current?.PlaceDecal(DecalSourceType.BulletHit, hit.Collider, hit.Point, hit.Normal, direction, bulletSize);
}
