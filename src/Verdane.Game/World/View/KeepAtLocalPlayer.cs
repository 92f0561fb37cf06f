namespace Verdane.Game.World;

/// <summary>Keeps this object at the local player's feet, without turning with them.</summary>
public sealed class KeepAtLocalPlayer : Component
{
    protected override void OnLateFrame()
    {
        if (PlayerIdentity.LocalPlayerInstance is { } player)
            Transform.Position = player.MovementTransformRoot.Position;
    }
}
