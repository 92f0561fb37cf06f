namespace Verdane.Content.Screens;

/// <summary>The map in the corner of the HUD.</summary>
internal static class MiniMap
{
    private const float Side = 190;
    private const float UnitsPerMetre = 1.9f;
    private const float CornerRadius = 14;

    private static readonly Template Arrow = MapMarkers.EdgeArrow(Side);

    public static void Fill(SceneObject holder)
    {
        var north = Ui.Small("Map_North").Bold().OneLine().Colored(Theme.Text).Outlined().Docked(Dock.Top, 4);
        holder.Shows(Ui.Layers(
            Ui.Area(Ui.Area(MapScreen.Sheet(UnitsPerMetre, out var placer), north).Stretched()).Masked(CornerRadius),
            Ui.Frame(Theme.Plate, 3).Rounded(CornerRadius),
            Ui.Area().As(out var arrows)).Sized(Side));
        holder.Add(new MiniMapController
        {
            markersPlacer = placer,
            tagToIcons = MapMarkers.OnMiniMap,
            percentObjectToUpdate = 1,
            borderArrowsContainer = holder.Add(new MinimapBorderArrowsContainer
            {
                arrowPrefab = Arrow,
                poolParent = arrows.Transform,
                amount = 4,
            }),
        });
    }
}
