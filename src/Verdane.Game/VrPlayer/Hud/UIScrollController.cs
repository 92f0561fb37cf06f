using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Scrolls whatever the hands' beams are on, with a stick or a wheel.</summary>
public sealed class UIScrollController : Component
{
    /// <summary>What a stick that is held at its rim scrolls in a second.</summary>
    private const float NotchesPerSecond = 12;

    [Wired] internal ActionReference scrollAction;

    private bool IsStick => scrollAction.Action?.ActiveControl?.Device is XrDevice;

    protected override void OnCreate() => scrollAction.Action?.Performed += Scroll;

    protected override void OnFrame()
    {
        if (IsStick)
            Scroll(scrollAction.Action!.Value.Vector2 * (NotchesPerSecond * Time.UnscaledDelta));
    }

    protected override void OnDestroy() => scrollAction.Action?.Performed -= Scroll;

    private static void Scroll(Vector2 notches)
    {
        if (PLMInputModule.Current is not { } module)
            return;

        foreach (var pointer in module.Pointers)
        {
            if (pointer.CurrentUIElement is not null)
                pointer.Pointer.Scroll(notches);
        }
    }

    private void Scroll(BoundAction action)
    {
        if (!IsStick)
            Scroll(action.Value.Vector2);
    }
}
