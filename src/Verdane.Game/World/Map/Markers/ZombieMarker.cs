/*
 * Setup reads the setter's present colour and then subscribes for later ones. It unsubscribes from
 * the previous setter first, so that an icon used again follows one enemy only.
 */
namespace Verdane.Game.World;

/// <summary>An enemy's icon, in the colour of its purpose.</summary>
public class ZombieMarker : MapMarker
{
    [Wired] internal Image image;

    private EnemyMarkerSetter? setter;

    public override void Setup(Transform obj)
    {
        setter?.ZombieMarkerColorChangeCallback -= UpdateMarkerColour;
        setter = obj.Object.Get<EnemyMarkerSetter>();
        if (setter is null)
            return;

        UpdateMarkerColour(setter.MarkerColor);
        setter.ZombieMarkerColorChangeCallback += UpdateMarkerColour;
    }

    private void UpdateMarkerColour(Color color) => image.Color = color;
}
