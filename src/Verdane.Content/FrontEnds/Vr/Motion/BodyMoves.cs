using static Verdane.Game.VrPlayer.TrackedMotion;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>How the legs of a player in a headset get about. The rest of the body follows the head and the hands.</summary>
internal static class BodyMoves
{
    /// <summary>What a metre a second counts for in the parameters of the walk.</summary>
    public const float WalkingDivisor = 0.3f;

    private const float SetsTurning = 0.05f;

    public static readonly MotionGraph Graph = new("Tracked player", Build());

    /// <summary>For the player's own body, whose steps are heard in time with the stick.</summary>
    public static readonly MotionGraph Silent = Graph.Variant("Own tracked player", [.. Graph.Clips.Select(clip => (clip, clip.Silenced()))]);

    private static MotionLayer Build()
    {
        var legs = new MotionLayer("Legs");
        var idle = legs.State("Idle", MovementClips.Idle);
        var walk = legs.State("Walk", Gaits()).Speed(Speed);
        var left = legs.State("TurnLeft", MovementClips.TurnLeft);
        var right = legs.State("TurnRight", MovementClips.TurnRight);
        foreach (var still in (MotionState[])[idle, left, right])
            still.To(walk).When(IsMoving).Fade(0.12f);
        walk.To(idle).When(!IsMoving).Fade(0.2f);
        idle.To(left).When(RotationY < -SetsTurning).Fade(0.12f);
        idle.To(right).When(RotationY > SetsTurning).Fade(0.12f);
        left.To(idle).When(RotationY > -SetsTurning).Fade(0.2f);
        right.To(idle).When(RotationY < SetsTurning).Fade(0.2f);
        return legs;
    }

    private static PlaneBlend Gaits()
    {
        var points = new List<(float, float, Motion)> { (0, MovementClips.RunSpeed * WalkingDivisor, MovementClips.Run) };
        for (var way = 0; way < MovementClips.Steps.Count; way++)
        {
            var direction = Quaternion.FromYaw(way * 360f / MovementClips.Steps.Count) * Vector3.UnitZ * WalkingDivisor;
            Add(MovementClips.Steps[way], direction * MovementClips.WalkSpeed);
            if (way > 0)
                Add(MovementClips.Strafes[way], direction * MovementClips.StrafeSpeed);
        }

        return new PlaneBlend(MoveSide, MoveForward, [.. points]);

        void Add(MotionClip clip, Vector3 place) => points.Add((place.X, place.Z, clip));
    }
}
