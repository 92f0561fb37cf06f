namespace Verdane.Game.Hud;

/// <summary>Drains the colour from the world while it is shown.</summary>
public sealed class GreyscaleOverlay : Component
{
    internal float secondsToDrain = 0.6f;

    protected override void OnFrame() =>
        ScreenFilter.Current.Greyscale = Scalar.Approach(ScreenFilter.Current.Greyscale, 1, Time.Delta / secondsToDrain);

    protected override void OnDisable() => ScreenFilter.Current.Greyscale = 0;
}
