namespace Verdane.Game.World;

/// <summary>Something that deals with its own fall out of the world.</summary>
public interface ISafeGuardInteractable
{
    void HandleSafeGuardCollision(Collider collider);
}
