namespace Verdane.Game.World;

/// <summary>
/// Keeps the weather's particles around the local player, so that a few of them seem to cover the island. Under the ground they stay high
/// above.
/// </summary>
public sealed class WeatherFollower : Component
{
    private const float LeastSunlight = 0.8f;
    private const float OutOfSight = 200;

    protected override void OnLateFrame()
    {
        if (!PlayerIdentity.LocalPlayerInstance.Exists())
            return;

        var height = Camera.Main?.Atmosphere is { Sunlight: < LeastSunlight } ? OutOfSight : 0;
        Transform.Position = PlayerIdentity.LocalPlayerInstance.movementTransformRoot.Position + Vector3.Up * height;
    }
}
