namespace Verdane.Content.Screens;

/// <summary>The fishing game: a fish that darts along a bar, and a paddle to keep under it.</summary>
internal static class FishingGameWindow
{
    private const float BarWidth = 340;
    private const float BarHeight = 44;

    public static Component Build() => Ui.Area(Ui.Plate(
            Ui.Text("World_FishingHint").Bold().Centered(),
            Ui.Area(
                Ui.Cover(Theme.Water.WithAlpha(0.3f)).Rounded(Theme.Radius),
                Ui.Box(Theme.Accent.WithAlpha(0.45f)).Bordered(Theme.Accent, 2).Rounded(Theme.Radius)
                    .Height(BarHeight).Floating().As(out var paddle),
                Ui.Icon(Icons.Fish, 30).Floating().As(out var fish)).Sized(BarWidth, BarHeight).As(out var area),
            Ui.Bar(Theme.Good).As(out var progress)).Pad(16).Width(BarWidth + 32).Docked(Dock.Top, 0.1f * UiCanvas.LeastSize.Y))
        .Named("FishingGame").Stretched()
        .With(new FishingGameViewController
        {
            gameArea = area,
            paddle = paddle.Rect,
            fish = fish.Rect,
            progressBar = progress,
            progressFillImage = progress.Filling!,
            colorPalette = GamePalette.Colors,

            // Long enough for a newcomer to read the hint before it is decided.
            progressFillTime = 6,
        });
}
