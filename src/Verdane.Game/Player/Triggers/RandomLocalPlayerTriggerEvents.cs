namespace Verdane.Game.Player;

/// <summary>Passes on only some of the local player's visits to a zone: an exit follows exactly the entries that were passed on.</summary>
public sealed class RandomLocalPlayerTriggerEvents : Component
{
    public readonly WiredEvent OnTriggerEnterEvent = new();
    public readonly WiredEvent OnTriggerExitEvent = new();

    [Wired] internal LocalPlayerTriggerEvents localPlayerTriggerEvents;
    internal float chanceForInvoke = 1;

    private bool hasEntered;

    protected override void OnCreate()
    {
        localPlayerTriggerEvents.OnTriggerEnterEvent.Add(OnEntered);
        localPlayerTriggerEvents.OnTriggerExitEvent.Add(OnLeft);
    }

    private void OnEntered()
    {
        if (chanceForInvoke < Rng.Value())
            return;
        OnTriggerEnterEvent.Raise();
        hasEntered = true;
    }

    private void OnLeft()
    {
        if (hasEntered)
            OnTriggerExitEvent.Raise();
        hasEntered = false;
    }
}
