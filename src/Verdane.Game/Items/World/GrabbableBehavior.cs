namespace Verdane.Game.Items;

/// <summary>An item that can lie in the world and be taken from there.</summary>
public abstract class GrabbableBehavior : ItemBehavior
{
    protected override void OnDisable()
    {
        base.OnDisable();
        if (shouldDisableIsKinematicOnGrab)
            itemPhysicsController.SetGravity(true);
    }
}
