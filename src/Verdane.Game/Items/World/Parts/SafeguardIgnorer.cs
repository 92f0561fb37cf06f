namespace Verdane.Game.Items;

/// <summary>Keeps the safeguard below the map from destroying its object.</summary>
public sealed class SafeguardIgnorer : Component, ISafeGuardInteractable
{
    public void HandleSafeGuardCollision(Collider other)
    {
    }
}
