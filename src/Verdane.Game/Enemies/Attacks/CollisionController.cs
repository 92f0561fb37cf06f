namespace Verdane.Game.Enemies;

/// <summary>A feeler that tells a ranged enemy when something solid is right in front of it.</summary>
public sealed class CollisionController : Component
{
    internal LayerType mask;

    public bool IsBlocked { get; private set; }

    protected override void OnTriggerEnter(Collider other) => IsBlocked |= IsObstacle(other);

    protected override void OnTriggerExit(Collider other) => IsBlocked &= !IsObstacle(other);

    protected override void OnDisable() => IsBlocked = false;

    private bool IsObstacle(Collider other) => other.Object.Layer == LayersConverter.GetLayerNr(mask);
}
