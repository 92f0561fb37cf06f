namespace Verdane.Engine.Rendering;

/// <summary>Carries its object at an offset from a group of targets, looking at them, and shakes it on request.</summary>
[RunOrder(RunOrderAttribute.Early)]
public sealed class FollowCamera : Component
{
    private const float ShakeSeconds = 0.3f;
    private const float ShakeHertz = 11;
    private const float StrongestShake = 0.6f;

    /// <summary>A jump of the targets farther than this is a cut, not a move.</summary>
    private const float CutDistance = 12;

    private readonly List<(Vector3 Kick, float StartedAt)> shakes = [];
    private Vector3? anchor;
    private Vector3 anchorVelocity;
    private Vector3 nudge;
    private Vector3 nudgeAngles;

    public TargetGroup? Group { get; set; }

    /// <summary>From the targets to the camera, before it is swung round them by <see cref="Orbit"/>.</summary>
    public Vector3 Offset { get; set; } = new(0, 10, -7);

    /// <summary>Degrees clockwise round the targets.</summary>
    public float Orbit { get; set; }

    /// <summary>How far above the targets' feet it looks.</summary>
    public float AimHeight { get; set; } = 1;

    /// <summary>Roughly the seconds by which it trails the targets.</summary>
    public float Lag { get; set; } = 0.12f;

    /// <summary>The point that it looks at.</summary>
    public Vector3 AimPoint => anchor.GetValueOrDefault() + Vector3.Up * AimHeight;

    /// <summary>Where the camera stands, or would with another <see cref="Offset"/>, but for its shaking.</summary>
    public Vector3 EyeAt(Vector3 offset) => AimPoint + Quaternion.FromYaw(Orbit) * offset;

    /// <summary>Kicks the view by this many metres, from where it rings out.</summary>
    public void Shake(Vector3 kick) => shakes.Add((kick, Time.Now));

    /// <summary>Moves the view by metres and turns it by degrees, in its own axes and for this frame only.</summary>
    public void Nudge(Vector3 metres, Vector3 degrees)
    {
        nudge += metres;
        nudgeAngles += degrees;
    }

    protected override void OnLateFrame()
    {
        if (Group?.Gather() != true)
            return;

        Follow(Group.Transform.Position);
        var eye = EyeAt(Offset);
        var view = Quaternion.Look(AimPoint - eye);
        Transform.Pose = new Pose(eye + SumShakes() + view * nudge, view * Quaternion.FromEuler(nudgeAngles));
        (nudge, nudgeAngles) = (Vector3.Zero, Vector3.Zero);
    }

    private void Follow(Vector3 centre)
    {
        if (anchor is { } current && Vector3.Distance(current, centre) <= CutDistance)
        {
            anchor = Vector3.Spring(current, centre, ref anchorVelocity, Lag, Time.Delta);
        }
        else
        {
            (anchor, anchorVelocity) = (centre, Vector3.Zero);
        }
    }

    private Vector3 SumShakes()
    {
        var sum = Vector3.Zero;
        for (var index = shakes.Count - 1; index >= 0; index--)
        {
            var age = Time.Now - shakes[index].StartedAt;
            var left = 1 - age / ShakeSeconds;
            if (left > 0)
            {
                sum += shakes[index].Kick * (left * left * MathF.Cos(age * ShakeHertz * MathF.Tau));
            }
            else
            {
                shakes.RemoveAt(index);
            }
        }

        return sum.LimitedTo(StrongestShake);
    }
}
