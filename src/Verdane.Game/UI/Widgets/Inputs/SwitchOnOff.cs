namespace Verdane.Game.UI;

/// <summary>An on and off switch with an event for each side. It works the toggle on its object.</summary>
public sealed class SwitchOnOff : Component
{
    public readonly WiredEvent OnEvents = new();
    public readonly WiredEvent OffEvents = new();

    internal bool isOn = true;
    internal bool invokeAtStart = true;

    public event Action<bool>? onSwitchEvent;

    private Toggle Toggle => field ??= Require<Toggle>();

    public void AnimateSwitch()
    {
        SetSwitchValue(!isOn);
        Announce();
    }

    /// <summary>Raises no event.</summary>
    public void SetSwitchValue(bool state)
    {
        isOn = state;
        Toggle.SetQuietly(state);
    }

    protected override void OnStart()
    {
        Toggle.Changed.Add(_ => AnimateSwitch());
        SetSwitchValue(isOn);
        if (invokeAtStart)
            Announce();
    }

    private void Announce()
    {
        (isOn ? OnEvents : OffEvents).Raise();
        onSwitchEvent?.Invoke(isOn);
    }
}
