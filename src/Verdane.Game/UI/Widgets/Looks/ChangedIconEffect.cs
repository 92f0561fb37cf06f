namespace Verdane.Game.UI;

/// <summary>Has an icon beat for a moment when its picture changes by itself, so that the change is not missed.</summary>
public sealed class ChangedIconEffect : Component
{
    private const int Beats = 4;
    private const float SecondsPerBeat = 0.6f;
    private const float Swelling = 0.5f;

    [Wired] internal Image icon;

    /// <summary>Lights up with the icon.</summary>
    internal Label? caption;
    internal Color color = Color.White;

    private Sprite? known;
    private Color restingColor;
    private float timeLeft;

    protected override void OnCreate() => restingColor = caption?.Color ?? Color.White;

    protected override void OnFrame()
    {
        // Behind a window nobody would see it.
        if (HUDManager.IsCovered)
            return;

        if (icon.Sprite != known)
            (known, timeLeft) = (icon.Sprite, Beats * SecondsPerBeat);
        else if (timeLeft <= 0)
            return;

        timeLeft = MathF.Max(0, timeLeft - Time.Delta);
        var beat = MathF.Abs(MathF.Sin(timeLeft / SecondsPerBeat * MathF.PI));
        icon.Transform.LocalScale = new Vector3(1 + Swelling * beat);
        caption?.Color = Color.Mix(restingColor, color, timeLeft > 0 ? 1 : 0);
    }
}
