namespace Verdane.Game.Player;

/// <summary>Says which bone a hit box rides on.</summary>
public sealed class HitImpactBone : Component
{
    internal BodyBone humanBodyBone;

    public Transform? BoneTransform => Transform.Parent;
}
