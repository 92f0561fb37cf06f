namespace Verdane.Game.Hud;

/// <summary>Lifts the notifications over the windows while this one shows: a refusal answers a click made in a window.</summary>
public sealed class NotificationInFront : Component
{
    internal int order;
    internal int restingOrder;

    private UiCanvas? canvas;

    /// <summary>Every frame, since another of its kind may have just gone.</summary>
    protected override void OnFrame() => (canvas ??= GetInParents<UiCanvas>())?.Order = order;

    protected override void OnDisable() => canvas?.Order = restingOrder;
}
