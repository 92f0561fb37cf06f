namespace Verdane.Game.World;

/// <summary>Gives a marker the colour that stands for the local player on the map.</summary>
public sealed class LocalPlayerMarkerColorSetter : Component
{
    [Wired] internal Image markerImage;
    [Wired] internal ColorPalette colorPalette;

    protected override void OnCreate() => markerImage.Color = colorPalette.MapLocal;
}
