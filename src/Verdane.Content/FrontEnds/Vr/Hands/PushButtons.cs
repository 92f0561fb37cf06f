using Verdane.Game.Pellam;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>Buttons that give way to a finger.</summary>
internal static class PushButtons
{
    public static PLMPhysicsButton Add(SceneObject socket, Color color)
    {
        const float travel = 0.014f;
        var cap = socket.Child("Button");
        cap.Add(new Model($"Push button {color}", m => m.Cylinder(0.027f, 0.024f, color, 12, 0.005f).Glow(0.25f)));
        cap.Add(new BoxCollider { Size = new(0.054f, 0.024f, 0.054f), Center = Vector3.Up * 0.012f });
        cap.Add(Cap());

        // It goes down into the board.
        cap.Add(new PLMObjectCollisionDisabler { Transforms = [cap, socket.Parent!] });
        return cap.Add(new PLMPhysicsButton
        {
            Axis = PLMAxis.Y, EndPosition = Vector3.Down * travel, DownThreshold = travel * 0.7f, ResetThreshold = travel * 0.3f,
            Spring = 400, Damper = 8, SFXButtonDown = PropSounds.Detent, SFXButtonUp = PropSounds.Detent,
        });
    }

    /// <summary>Only a finger that is held out moves it, or a hand that hangs before it would press it.</summary>
    public static Body Cap() =>
        new() { Mass = 0.1f, PassesThrough = LayerMask.Of(VrLayers.Hand) | LayersConverter.GetLayerMask(LayerType.Item) };
}
