/*
 * Builds the corner map into a holder that already has a parent, since the parent's width sets the
 * map's side. Fill lays out the masked sheet, the frame and the arrow layer first, because the
 * controller added last needs the marker placer and the arrow layer that they yield.
 */
namespace Verdane.Content.Screens;

/// <summary>The map in the corner of the HUD.</summary>
internal static class MiniMap
{
    public const float CornerRadius = 14;

    private const float UnitsPerMetre = 1.9f;

    public static void Fill(SceneObject holder)
    {
        var side = UiRect.Of(holder.Parent!).Width;
        var north = Ui.Small("Map_North").Bold().OneLine().Colored(Theme.Text).Outlined().Docked(Dock.Top, 4);
        holder.Shows(Ui.Layers(
            Ui.Area(Ui.Area(MapScreen.Sheet(UnitsPerMetre, out var placer), north).Stretched()).Masked(CornerRadius),
            Ui.Frame(Theme.Plate, 3).Rounded(CornerRadius),
            Ui.Area().As(out var arrows)).Sized(side));
        // distanceToEdge turns half the side from interface units into metres: a side of 190 gives
        // 190 / 2 / 1.9 = 50.
        holder.Add(new MiniMapController
        {
            markersPlacer = placer,
            tagToIcons = MapMarkers.OnMiniMap,
            percentObjectToUpdate = 1,
            distanceToEdge = side / 2 / UnitsPerMetre,
            borderArrowsContainer = holder.Add(new MinimapBorderArrowsContainer
            {
                arrowPrefab = MapMarkers.EdgeArrow(side),
                poolParent = arrows.Transform,
                amount = 4,
            }),
        });
    }
}
