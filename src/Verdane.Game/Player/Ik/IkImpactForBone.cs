namespace Verdane.Game.Player;

/// <summary>The chain of bones that gives way when one bone is hit.</summary>
public sealed class IkImpactForBone
{
    internal BodyBone humanBodyBone;
    [Wired] internal Rig rig;
    [Wired] internal ChainRule chainIKConstraint;
    internal float maxBoneTwist;
    internal float rootPositionInfluence = 1;

    /// <summary>The tip's own axis about which it twists.</summary>
    internal Vector3 maxBoneAxys = Vector3.Up;

    public float TotalBonesChainLength
    {
        get
        {
            var length = 0f;
            for (var bone = Tip; bone != chainIKConstraint.Root && bone.Parent is { } parent; bone = parent)
                length += Vector3.Distance(bone.Position, parent.Position);
            return length;
        }
    }

    public Vector3 TipTwistAxis => Tip.Rotation * maxBoneAxys;

    public Vector3 TipForward =>
        Tip.LocalRotation * (Tip.Position - (Tip.Parent ?? throw new InvalidOperationException("TipForward error")).Position).Normalized;

    private Transform Tip => chainIKConstraint.Tip;

    /// <summary>Where a push takes the tip; nowhere if its line passes out of the chain's reach or the chain cannot twist.</summary>
    public Pose? Deflect(Vector3 push, float strength)
    {
        var root = chainIKConstraint.Root.Position;
        var direction = push.Normalized;
        var nearest = VectorFunctions.NearestPointOnLine(Tip.Position, direction, root);
        var reachSquared = MathF.Pow(TotalBonesChainLength, 2) - Vector3.DistanceSquared(nearest, root);
        var twist = strength * maxBoneTwist * (Vector3.SignedAngle(push, TipTwistAxis, Tip.Up) >= 0 ? 1 : -1);
        if (reachSquared < 0 || twist == 0)
            return null;

        var reach = direction * MathF.Sqrt(reachSquared);
        var position = Vector3.Mix(Vector3.Mix(nearest, nearest + reach, strength), root + reach, strength * rootPositionInfluence);
        var forward = TipForward;
        var bent = forward + direction * (Vector3.Angle(forward, forward + direction) / twist);
        return new Pose(position, Quaternion.Between(forward, bent) * Tip.Rotation);
    }
}
