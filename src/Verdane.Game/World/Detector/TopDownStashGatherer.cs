namespace Verdane.Game.World;

/// <summary>A hidden stash that is emptied into the backpack by using it.</summary>
public sealed class TopDownStashGatherer : StashGatherer
{
    [Wired] internal PointerTarget pointerTarget;

    protected override void OnCreate() => pointerTarget.OnInteractEvent += OnInteract;

    private void OnInteract(bool isPressed)
    {
        if (isPressed)
            OnGrabbed();
    }
}
