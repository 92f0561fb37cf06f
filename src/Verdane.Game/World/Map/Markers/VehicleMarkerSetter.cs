/*
 * Each assignment stores the colour and then raises the event, even when the colour is unchanged.
 */
namespace Verdane.Game.World;

/// <summary>The colour of a vehicle's icon.</summary>
public sealed class VehicleMarkerSetter : Component
{
    public event Action<Color>? OnStateChange;

    public Color MarkerColor
    {
        get;
        set
        {
            field = value;
            OnStateChange?.Invoke(value);
        }
    } = Color.Blue;
}
