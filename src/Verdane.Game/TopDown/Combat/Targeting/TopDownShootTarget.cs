namespace Verdane.Game.TopDown;

/// <summary>The point of a character that shots are aimed at, and the capsule that they hit.</summary>
public class TopDownShootTarget : Component
{
    [Wired] internal Transform shootTarget;
    internal CapsuleCollider? shootTargetCollider;

    public Vector3 ShootPosition => shootTarget.Position;

    public CapsuleCollider? Collider => shootTargetCollider;
}
