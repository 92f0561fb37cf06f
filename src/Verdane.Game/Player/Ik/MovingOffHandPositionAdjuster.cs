namespace Verdane.Game.Player;

/// <summary>Keeps the second hand's grip on a part of a weapon that moves, such as a pump.</summary>
public sealed class MovingOffHandPositionAdjuster : Component
{
    [Wired] internal Transform objectToFollow;
    [Wired] internal Transform parent;
    internal List<Transform> transformsToAdjust = [];

    private List<OffsetHolder> offsetHolders = [];

    protected override void OnCreate()
    {
        offsetHolders = transformsToAdjust.ConvertAll(
            grip => new OffsetHolder(grip, parent.Rotation.Inverted * (grip.Position - objectToFollow.Position)));
    }

    protected override void OnFrame()
    {
        foreach (var (grip, offset) in offsetHolders)
            grip.Position = objectToFollow.Position + parent.Rotation * offset;
    }

    /// <summary>The offset is in the parent's axes.</summary>
    private readonly record struct OffsetHolder(Transform TransformToAdjust, Vector3 Offset);
}
