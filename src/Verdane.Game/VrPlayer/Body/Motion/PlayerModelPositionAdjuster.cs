namespace Verdane.Game.VrPlayer;

/// <summary>Keeps the body on the ground below the head.</summary>
public sealed class PlayerModelPositionAdjuster : Component
{
    [Wired] internal Transform headTransform;

    protected override void OnFrame() => Transform.Position = headTransform.Position with { Y = Transform.Position.Y };
}
