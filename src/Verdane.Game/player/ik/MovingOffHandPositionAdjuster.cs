namespace Verdane.Game.Player;

/// <summary>Keeps the second hand's grip on a part of a weapon that moves, such as a pump.</summary>
public sealed class MovingOffHandPositionAdjuster : Component
{
    [Wired] internal Transform objectToFollow;
    [Wired] internal Transform parent;
    internal List<Transform> transformsToAdjust = [];

    /// <summary>In the parent's axes.</summary>
    private List<Vector3> offsets = [];

    protected override void OnCreate()
    {
        base.OnCreate();
        offsets = transformsToAdjust.ConvertAll(grip => parent.Rotation.Inverted * (grip.Position - objectToFollow.Position));
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        for (var i = 0; i < offsets.Count; i++)
            transformsToAdjust[i].Position = objectToFollow.Position + parent.Rotation * offsets[i];
    }
}
