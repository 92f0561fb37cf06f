namespace Verdane.Game.UI;

/// <summary>
/// Lets the first taps on a window pass through it. Whoever has just opened it may have tapped twice, or be shooting still, and would buy
/// or put away whatever is chosen.
/// </summary>
public sealed class HastyTapGuard : Component
{
    private const float SecondsToSettle = 0.4f;

    [Wired] internal UiGroup group;

    protected override void OnEnable()
    {
        group.BlocksPointer = false;
        CallAfter(SecondsToSettle, () => group.BlocksPointer = true);
    }

    protected override void OnDisable() => CancelCalls();
}
