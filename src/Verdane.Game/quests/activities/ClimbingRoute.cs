namespace Verdane.Game.Quests;

/// <summary>A wall that the player goes up by using its holds, to the spot at its top.</summary>
public sealed class ClimbingRoute : Component
{
    public readonly WiredEvent OnClimbed = new();

    [Wired] internal PointerTarget holds;
    [Wired] internal Transform top;

    protected override void OnEnable() => holds.OnInteractEvent += OnInteract;

    protected override void OnDisable() => holds.OnInteractEvent -= OnInteract;

    private void OnInteract(bool isPressed)
    {
        if (!isPressed)
            return;

        PlayerIdentity.LocalPlayerInstance?.MoveToPosition(top.Position);
        OnClimbed.Raise();
    }
}
