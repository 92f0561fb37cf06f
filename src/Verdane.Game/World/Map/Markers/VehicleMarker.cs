/*
 * The icon takes its colour from the vehicle's setter and then follows its event. Setup may run
 * again for another vehicle, so it first lets go of the previous setter, which would otherwise go
 * on colouring this icon.
 */
namespace Verdane.Game.World;

/// <summary>A vehicle's icon.</summary>
public sealed class VehicleMarker : MapMarker
{
    [Wired] internal Image image;

    private VehicleMarkerSetter? vehicleMarkerSetter;

    public override void Setup(Transform obj)
    {
        vehicleMarkerSetter?.OnStateChange -= SetMarkerColor;
        vehicleMarkerSetter = obj.Object.Get<VehicleMarkerSetter>();
        if (vehicleMarkerSetter is null)
            return;

        SetMarkerColor(vehicleMarkerSetter.MarkerColor);
        vehicleMarkerSetter.OnStateChange += SetMarkerColor;
    }

    private void SetMarkerColor(Color color) => image.Color = color;
}
