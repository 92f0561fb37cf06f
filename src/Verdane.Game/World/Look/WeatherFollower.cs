namespace Verdane.Game.World;

/// <summary>Keeps the weather's particles around the local player, so that a few of them seem to cover the island.</summary>
public sealed class WeatherFollower : Component
{
    protected override void OnLateFrame()
    {
        if (PlayerIdentity.LocalPlayerInstance.Exists())
            Transform.Position = PlayerIdentity.LocalPlayerInstance.movementTransformRoot.Position;
    }
}
