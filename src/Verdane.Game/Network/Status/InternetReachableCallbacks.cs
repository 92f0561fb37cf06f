namespace Verdane.Game.Network;

/// <summary>Tells a screen whether the game is online: when it is shown, and on every change.</summary>
public sealed class InternetReachableCallbacks : Component
{
    public readonly WiredEvent Connected = new();
    public readonly WiredEvent Disconnected = new();

    public event Action<bool>? connectionChanged;

    public bool WasReachable
    {
        get;
        set
        {
            field = value;
            (value ? Connected : Disconnected).Raise();
            connectionChanged?.Invoke(value);
        }
    }

    protected override void OnEnable() => WasReachable = InternetConnectionStatus.SeemsReachable;

    protected override void OnFrame()
    {
        if (WasReachable != InternetConnectionStatus.SeemsReachable)
            WasReachable = !WasReachable;
    }
}
