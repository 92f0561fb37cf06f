namespace Verdane.Content.Screens;

/// <summary>Shows a tip once the pointer has rested on this object, or the focus has: above it, or below if there is no room.</summary>
internal sealed class TooltipTrigger(UiRect tip) : UiComponent, IHoverTarget
{
    private const float Delay = 0.4f;
    private const float Distance = 6;
    private const float SecondsToRead = 3;

    private bool isHovered;
    private float waited;
    private float explainedUntil;
    private float placedWidth;

    public void OnHoverStart(UiPointer pointer)
    {
        isHovered = true;

        // No finger, which alone is broad, rests on what does not answer it. So one tap has to do.
        if (pointer.Breadth > 0 && Get<Control>() is { IsUsable: false })
            explainedUntil = Time.UnscaledNow + SecondsToRead;
    }

    public void OnHoverEnd(UiPointer pointer) => isHovered = false;

    protected override void OnDisable()
    {
        base.OnDisable();
        (isHovered, waited, explainedUntil) = (false, 0, 0);
    }

    protected override void OnFrame()
    {
        waited = isHovered || (Focus.IsShown && Focus.Current?.Object == Object) ? waited + Time.UnscaledDelta : 0;
        var isShown = waited > Delay || Time.UnscaledNow < explainedUntil;
        tip.Object.SetActive(isShown);

        // A text that is shown for the first time gets its words a frame later.
        if (isShown && placedWidth != tip.PreferredWidth)
            KeepOnScreen();
        placedWidth = isShown ? tip.PreferredWidth : 0;
    }

    private void KeepOnScreen()
    {
        tip.LayOutNow();
        if (Rect.Canvas is not { } canvas)
            return;

        var (top, screen) = (Rect.ToScreen(new Vector2(0.5f, 1)) / canvas.Scale, canvas.Rect.Size);
        var isAbove = canvas.IsInWorld || top.Y + tip.Height + 2 * Distance < screen.Y;
        var margin = tip.Width / 2 + Distance;
        tip.Pin(new Vector2(0.5f, isAbove ? 1 : 0)).Pivot = new Vector2(0.5f, isAbove ? 0 : 1);
        var nudge = canvas.IsInWorld ? 0 : Scalar.Clamp(top.X, margin, screen.X - margin) - top.X;
        tip.Offset = new Vector2(nudge, isAbove ? Distance : -Distance);
    }
}
