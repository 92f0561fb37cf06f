namespace Verdane.Engine.Physics;

/// <summary>
/// An upright capsule that walks: it slides along walls, climbs steps and keeps to the ground downhill. It feels no forces, so gravity
/// is the caller's to add. Writing its transform teleports it.
/// </summary>
public sealed class CharacterCapsule : PrimitiveCollider
{
    private readonly CapsuleWalker walker = new();

    public float Radius { get; set => Resize(ref field, value); } = 0.5f;

    public float Height { get; set => Resize(ref field, value); } = 2;

    /// <summary>The gap that it keeps to everything, the ground included.</summary>
    public float Skin { get; set => field = value > 0.002f ? value : 0.002f; } = 0.02f;

    public float StepHeight { get; set; } = 0.3f;

    /// <summary>The steepest ground that it can walk up, in degrees.</summary>
    public float SlopeLimit { get; set; } = 45;

    /// <summary>Whether the last move ended on ground it can stand on.</summary>
    public bool IsGrounded { get; private set; }

    /// <summary>How far the last move really went, over <see cref="Time.Delta"/>.</summary>
    public Vector3 Velocity { get; private set; }

    public CapsuleTouches Move(Vector3 motion)
    {
        if (!IsLive || !Finite.Accepts(motion, "move", this) || Place() is not PlacedConvex shape)
            return CapsuleTouches.None;

        var (moved, touches) = walker.Walk(this, shape.Solid, motion);
        Transform.Position += moved;
        IsGrounded = (touches & CapsuleTouches.Below) != 0;
        Velocity = Time.Delta > 0 ? moved / Time.Delta : Vector3.Zero;
        return touches;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        (IsGrounded, Velocity) = (false, Vector3.Zero);
    }

    private protected override Convex BuildSolid(Vector3 center, Quaternion rotation, Vector3 scale)
    {
        var radius = Radius * MathF.Max(scale.X, scale.Z);
        return Convex.Capsule(center, Vector3.Up * MathF.Max(0, Height * scale.Y / 2 - radius), radius);
    }
}
