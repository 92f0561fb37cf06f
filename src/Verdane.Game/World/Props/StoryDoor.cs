namespace Verdane.Game.World;

/// <summary>A door with a lock of its own. It swings open when the lock gives.</summary>
public sealed class StoryDoor : StoryBarrier
{
    [Wired] internal TopDownDoorController door;

    /// <summary>Locks the door, unless a friend has opened it before this player came, and until one does.</summary>
    protected override void Bar()
    {
        if (!door.IsClosed)
            return;
        base.Bar();
        door.IsInteractable = false;
        door.onSwing.Wire(() => OpenUp(isInView: false));
    }

    protected override void OpenUp(bool isInView)
    {
        base.OpenUp(isInView);
        door.IsInteractable = true;
        if (isInView && door.IsClosed)
            door.OnInteract(true);
    }
}
