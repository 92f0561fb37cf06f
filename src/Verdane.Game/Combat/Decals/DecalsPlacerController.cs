/*
 * Finds the rule for a cause and a surface tag, asks it whether the collider may be marked, and
 * displays the next decal it hands out. The shorter PlaceDecal works out the tag itself and calls
 * the longer one. OnCreate must have set up the rules first, the default among them.
 */
namespace Verdane.Game.Combat;

/// <summary>Places the marks of hits and splashes by the first rule that serves their source and surface.</summary>
public sealed class DecalsPlacerController : SceneSingleton<DecalsPlacerController>
{
    internal float maxDistanceToDisplay = 20;
    internal bool displayDefaultIfDecalNotFound;
    internal SurfaceDecalDisplayController? defaultDecalDisplay;
    internal List<SurfaceDecalDisplayController> decalDisplayControllers = [];

    public void PlaceDecal(
        DecalSourceType sourceType, Collider otherCollider, Vector3 point, Vector3 normal, Vector3 direction, float bulletSize)
    {
        // The limbs of a fallen body have no tag of their own.
        var surface = otherCollider.GetInParents<Health>()?.Object ?? otherCollider.Object;
        // A tag with no game tag gets no mark, not even the default one.
        if (TagConverter.TryGetGameTag(surface.Tag, out var tag))
            PlaceDecal(sourceType, tag, otherCollider, point, normal, direction, bulletSize, distance: 0);
    }

    public void PlaceDecal(
        DecalSourceType sourceType,
        GameTags colliderTag,
        Collider otherCollider,
        Vector3 point,
        Vector3 normal,
        Vector3 direction,
        float bulletSize,
        float distance)
    {
        // The shorter overload passes distance 0, which is within any limit that is not negative.
        // If the chosen rule refuses the collider or has no decal to give, no other rule is tried.
        if (distance <= maxDistanceToDisplay && RuleFor(sourceType, colliderTag) is { } rule && rule.CanDisplayDecal(otherCollider))
            rule.GetNextDecal()?.Display(otherCollider, point, normal, direction, bulletSize);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        defaultDecalDisplay?.Init(Transform);
        foreach (var rule in decalDisplayControllers)
            rule.Init(Transform);
    }

    /// <summary>
    /// List order matters: the first rule that serves both wins, so narrow rules belong before
    /// broad ones. The default steps in only when its flag is set.
    /// </summary>
    private SurfaceDecalDisplayController? RuleFor(DecalSourceType source, GameTags surface) =>
        decalDisplayControllers.Find(rule => rule.Serves(source, surface)) ?? (displayDefaultIfDecalNotFound ? defaultDecalDisplay : null);
}
