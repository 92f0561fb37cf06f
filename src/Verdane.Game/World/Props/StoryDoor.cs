namespace Verdane.Game.World;

/// <summary>A door with a lock of its own. It swings open when the lock gives.</summary>
public sealed class StoryDoor : StoryBarrier
{
    [Wired] internal TopDownDoorController door;

    protected override void OnStart()
    {
        door.IsInteractable = IsSpawned && IsOpen;
        base.OnStart();
    }

    protected override void OnStepCompleted()
    {
        base.OnStepCompleted();
        if (door.IsClosed)
            door.OnInteract(true);
    }

    protected override void GiveWay()
    {
        obstacle.Enabled = false;
        door.IsInteractable = true;
    }
}
