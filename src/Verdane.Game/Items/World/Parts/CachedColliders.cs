namespace Verdane.Game.Items;

/// <summary>The colliders on and below an object, inactive ones included.</summary>
public sealed class CachedColliders : Component
{
    public List<Collider> AllColliders { get; private set; } = [];

    public List<Collider> TriggerColliders { get; private set; } = [];

    public List<Collider> NonTriggerColliders { get; private set; } = [];

    protected override void OnCreate()
    {
        AllColliders = Object.GetAllInChildren<Collider>(includeInactive: true);
        TriggerColliders = AllColliders.FindAll(collider => collider.IsTrigger);
        NonTriggerColliders = AllColliders.FindAll(collider => !collider.IsTrigger);
    }
}
