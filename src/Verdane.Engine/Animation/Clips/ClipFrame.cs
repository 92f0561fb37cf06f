namespace Verdane.Engine.Animation;

/// <summary>
/// One instant of a clip being baked. Everything is relative to the rest pose, in the parent's space, so one clip fits
/// skeletons of different proportions. A bone that no frame mentions is left to the layers below.
/// </summary>
public sealed class ClipFrame
{
    internal ClipFrame(float progress, float seconds)
    {
        Progress = progress;
        Seconds = seconds;
    }

    /// <summary>0 at the clip's start, 1 at its end.</summary>
    public float Progress { get; }

    public float Seconds { get; }

    /// <summary>Root motion: how far the whole object has travelled since the clip began.</summary>
    public Vector3 Travel { get; set; }

    /// <summary>Root motion: degrees the whole object has turned since the clip began, clockwise from above.</summary>
    public float Yaw { get; set; }

    internal Dictionary<BoneName, Quaternion> Rotations { get; } = [];

    internal Dictionary<BoneName, Vector3> Offsets { get; } = [];

    internal Dictionary<BoneName, Vector3> Scales { get; } = [];

    /// <summary>Turns a bone, on top of what this frame has turned it already.</summary>
    public void Turn(BoneName bone, Quaternion rotation) =>
        Rotations[bone] = rotation * Rotations.GetValueOrDefault(bone, Quaternion.Identity);

    /// <summary>Turns a bone by Euler angles in degrees.</summary>
    public void Turn(BoneName bone, float x, float y, float z) => Turn(bone, Quaternion.FromEuler(x, y, z));

    public void Shift(BoneName bone, Vector3 offset) => Offsets[bone] = offset + Offsets.GetValueOrDefault(bone);

    public void Scale(BoneName bone, Vector3 factor) => Scales[bone] = factor * Scales.GetValueOrDefault(bone, Vector3.One);
}
