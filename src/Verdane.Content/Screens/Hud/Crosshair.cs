/*
 * Builds the crosshair from four docked ticks and a dot in a 26-unit square, with a hit mark over
 * them. The follower gets the square alone, and the controller gets square and mark as separate
 * parts, so the mark is not inside what spreads.
 */
namespace Verdane.Content.Screens;

/// <summary>Four ticks around the aim that spread with each shot, and the mark of a hit.</summary>
internal static class Crosshair
{
    private static readonly Sprite HitMark = Icons.Draw(line: "M3 3L8 8M21 3L16 8M3 21L8 16M21 21L16 16");

    public static CrosshairController Build()
    {
        var ticks = Ui.Area(
            Tick(Dock.Top, 2, 8),
            Tick(Dock.Bottom, 2, 8),
            Tick(Dock.Left, 8, 2),
            Tick(Dock.Right, 8, 2),
            Tick(Dock.Center, 2, 2));
        ticks.Sizing = new Sizing { Floats = true };
        ticks.Size = new Vector2(26);
        // Clear at first, so nothing shows before a hit; the colour for one goes along as
        // hitMarkColorOrigin.
        var mark = Ui.Icon(HitMark, 34).Named("HitMark").Colored(Color.Clear).Floating();
        var root = Ui.Area(ticks.Named("Ticks"), mark).Named("Crosshair").Floating();
        return root.With(new CrosshairFollower { ticks = ticks.Object }).Object.Add(new CrosshairController
        {
            crosshair = ticks,
            hitMark = mark,
            hitMarkColorOrigin = Theme.Danger,
            crosshairMaxSizeMultiplier = 3,
        });
    }

    private static Image Tick(Dock side, float width, float height) =>
        Ui.Box(Color.White).Rounded(1).Sized(width, height).Docked(side, 0).Do(tick => tick.Shadow = 2);
}
