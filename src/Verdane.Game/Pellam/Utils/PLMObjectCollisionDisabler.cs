/*
 * Once, at start, gathers the colliders on and below each listed object and has every two
 * different objects ignore each other through PhysicsExtensions.IgnoreCollision. Colliders within
 * one object are not paired.
 */
namespace Verdane.Game.Pellam;

/// <summary>Keeps objects from colliding with each other.</summary>
public sealed class PLMObjectCollisionDisabler : Component
{
    public bool TriggersOnly;
    public bool IncludeTriggers;
    public List<SceneObject> Transforms = [];

    protected override void OnStart()
    {
        var colliders = Transforms.ConvertAll(CollidersOf);
        for (var index = 0; index < colliders.Count; index++)
        {
            for (var other = index + 1; other < colliders.Count; other++)
                colliders[index].IgnoreCollision(colliders[other]);
        }
    }

    /// <summary>
    /// An object that is gone gives an empty list, so its pairs fall away. With both flags off only
    /// solid colliders pass; IncludeTriggers adds triggers, and TriggersOnly shuts the solid ones
    /// out.
    /// </summary>
    private List<Collider> CollidersOf(SceneObject target) => !target.Exists() ? [] : target.GetAllInChildren<Collider>()
        .FindAll(collider => collider.IsTrigger ? TriggersOnly || IncludeTriggers : !TriggersOnly);
}
