namespace Verdane.Headset;

/// <summary>Notices when the player walks against something too low to be seen, such as a fence, which a body would feel.</summary>
internal sealed class Stumbling(SimulatedHead head)
{
    private const float SecondsToNotice = 0.6f;
    private const float StandingStill = 0.15f;

    /// <summary>Above what anybody steps over.</summary>
    private const float Knee = 0.5f;

    /// <summary>From the eyes down to what is in view of whoever stands right before it.</summary>
    private const float BelowEyes = 0.35f;
    private const float ArmsLength = 0.7f;

    private float held;

    /// <summary>True once for each time that the player is held up.</summary>
    /// <param name="way">Where the stick is pushed, as seen from the trunk.</param>
    public bool Notices(Vector2 way, float elapsed)
    {
        if (way == Vector2.Zero || PlaySpace.Player is not { MovementEnabled: true, CharacterController: { } body }
            || body.Velocity.Flat.Length() > StandingStill)
        {
            held = 0;
            return false;
        }

        var before = held;
        held += elapsed;
        if (before >= SecondsToNotice || held < SecondsToNotice)
            return false;

        var ahead = (PlaySpace.ToWorld(head.Trunk).Rotation * way.OnGround()).Normalized;
        var eyes = head.LineOfSight.Origin;
        return IsSolid(eyes with { Y = body.Transform.Position.Y + Knee }, ahead) && !IsSolid(eyes + Vector3.Down * BelowEyes, ahead);
    }

    private static bool IsSolid(Vector3 from, Vector3 way) =>
        Probe.CastRay(from, way, out _, ArmsLength, LayersConverter.GetLayerMask(LayerType.WorldCollision), triggers: false);
}
