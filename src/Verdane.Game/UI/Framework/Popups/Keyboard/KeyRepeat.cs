namespace Verdane.Game.UI;

/// <summary>Types a key again and again while it is held.</summary>
public sealed class KeyRepeat : Component, IPressTarget
{
    private const float Delay = 0.45f;
    private const float Interval = 0.07f;

    [Wired] internal OnScreenKeyboard keyboard;
    [Wired] internal OnScreenKey key;

    private float? nextAt;
    private bool hasRepeated;

    /// <summary>A click types the key once, unless it only ends a long press.</summary>
    public void Click()
    {
        if (!hasRepeated)
            keyboard.Press(key);
        hasRepeated = false;
    }

    public void OnPress(UiPointer pointer) => (nextAt, hasRepeated) = (Time.SteadyNow + Delay, false);

    public void OnRelease(UiPointer pointer) => nextAt = null;

    protected override void OnFrame()
    {
        if (nextAt is null || Time.SteadyNow < nextAt)
            return;
        (nextAt, hasRepeated) = (Time.SteadyNow + Interval, true);
        keyboard.Press(key);
    }
}
