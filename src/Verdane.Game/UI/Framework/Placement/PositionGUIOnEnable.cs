/*
 * On enabling, it makes one call to the positioner, with toLocalPlayer taking precedence over
 * toCamera, and that over the target. Without a local player the camera stands in, and with
 * neither nothing is placed.
 */
namespace Verdane.Game.UI;

/// <summary>Has a screen placed each time it appears.</summary>
public sealed class PositionGUIOnEnable : Component
{
    [Wired] internal IGUIPositionController positioner;
    internal Transform? target;
    internal bool toLocalPlayer;
    internal bool toCamera;

    protected override void OnEnable()
    {
        var eye = GameplayCamera.Current?.Transform;
        if (!toLocalPlayer)
            positioner.Place(toCamera ? eye : target);
        else if ((PlayerIdentity.LocalPlayerInstance?.MovementTransformRoot ?? eye) is { } player)
            positioner.Place(player.Position + player.Forward);
    }
}
