using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Moves a player in a headset, who slides down whatever is as slick as ice.</summary>
public sealed class PLMPlayerControllerWithSliding : PLMPlayerController, ISprintable
{
    private const float GroundReach = 0.01f;

    /// <summary>How far behind an edge, and from how high above it, a surface is looked at.</summary>
    private const float BehindEdge = 0.05f;
    private const float AboveEdge = 0.1f;

    /// <summary>Keeps the feet on steps and slopes on the way down.</summary>
    private const float GroundedSpeed = 4;

    private readonly CastHit[] ground = new CastHit[5];

    internal SurfaceMaterial? zeroFrictionMaterial;
    internal SpeedModifiers? speed;
    internal PlayerSprintWithEquippedItemsController? load;

    public override float Pace => speed?.SpeedPercentage ?? 1;

    public bool IsHeldBack =>
        MovementEnabled && load is { CanSprintWithEquippedItems: false } && Inputs is GameControlsPLMPlayerInputs { IsPushedToTheRim: true };

    protected override void HandleVerticalMovement()
    {
        if (IsGrounded && Inputs.IsJumpActivated && CanJump && MovementEnabled)
            yVelocity = JumpVelocity;
        yVelocity = MathF.Max(yVelocity - Gravity * Time.Delta, -MaxFallSpeed);

        var slick = IsGrounded ? GetSlickNormal() : Vector3.Zero;

        // Only what is slick lets a fall gather speed underfoot. Elsewhere it would be waiting at the next ledge.
        if (IsGrounded && slick == Vector3.Zero)
            yVelocity = MathF.Max(yVelocity, -GroundedSpeed);
        var velocity = xzVelocity with { Y = yVelocity };
        CharacterController.Move((slick == Vector3.Zero ? velocity : velocity.OnPlane(slick)) * Time.Delta);
    }

    /// <summary>The normal of all slick ground under the feet taken together, or zero if there is none.</summary>
    private Vector3 GetSlickNormal()
    {
        if (zeroFrictionMaterial is null)
            return Vector3.Zero;

        // With the gap that the body keeps, or it would hang on the edge of a slide.
        var center = CharacterController.Transform.ToWorldPoint(CharacterController.Center);
        var radius = CharacterController.Radius + CharacterController.Skin;
        var count = Probe.CastSphereAll(
            center, radius, Vector3.Down, ground, CharacterController.Center.Y - radius + GroundReach, GroundedLayerMask, triggers: false);
        var sum = Vector3.Zero;
        foreach (ref readonly var hit in ground.AsSpan(0, count))
        {
            if (hit.Collider.Material == zeroFrictionMaterial)
                sum += NormalOf(hit, center);
        }

        return sum;
    }

    /// <summary>The edge of a slide leans against whoever comes to it, and would keep them off. It is its surface that counts.</summary>
    private static Vector3 NormalOf(in CastHit hit, Vector3 center)
    {
        var behind = hit.Point + (hit.Point - center).Flat.Normalized * BehindEdge + Vector3.Up * AboveEdge;
        return Probe.CastRay(behind, Vector3.Down, out var surface, 2 * AboveEdge, triggers: false) && surface.Collider == hit.Collider
            ? surface.Normal
            : hit.Normal;
    }
}
