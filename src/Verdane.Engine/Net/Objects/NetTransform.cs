namespace Verdane.Engine.Net;

/// <summary>Makes proxies follow the authority's position and rotation smoothly, while it is enabled.</summary>
[RunOrder(RunOrderAttribute.Early)]
public sealed partial class NetTransform : NetComponent
{
    /// <summary>A proxy that is further than this from where it should be jumps there.</summary>
    private const float JumpDistance = 8;

    /// <summary>What its place is measured from, for a part of something that moves by itself. Null is the world.</summary>
    public Transform? Space { get; set; }

    [Synced(Smooth = true)]
    private partial Vector3 Position { get; set; }

    [Synced(Smooth = true)]
    private partial Quaternion Rotation { get; set; }

    /// <summary>Until the authority's first state, a proxy stays where its scene or spawner put it.</summary>
    [Synced]
    private partial bool IsPlaced { get; set; }

    private bool isFollowing;

    private Pose Place => Space is null ? Transform.Pose : Space.Pose.Inverted * Transform.Pose;

    /// <summary>Where it was before it was switched off is of no interest any more.</summary>
    protected override void OnEnable() => isFollowing = false;

    protected override void OnSpawned()
    {
        isFollowing = false;
        OnTick();
        OnFrame();
    }

    protected override void OnTick()
    {
        if (!HasAuthority)
            return;

        (Position, Rotation) = Place;
        IsPlaced = true;
    }

    protected override void OnFrame()
    {
        if (!IsProxy || !IsPlaced)
            return;

        if (!isFollowing || Vector3.DistanceSquared(SmoothPosition, Position) > JumpDistance * JumpDistance)
        {
            // These fields are generated for the two properties.
            syncedPosition.Settle();
            syncedRotation.Settle();
            isFollowing = true;
        }

        var pose = new Pose(SmoothPosition, SmoothRotation);
        if (Space is not null)
            pose = Space.Pose * pose;
        if (pose != Transform.Pose)
            Transform.Pose = pose;
    }
}
