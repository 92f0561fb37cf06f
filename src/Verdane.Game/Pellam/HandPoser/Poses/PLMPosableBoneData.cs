namespace Verdane.Game.Pellam;

/// <summary>Where a bone is and how it is turned, as its parent sees it.</summary>
public sealed class PLMPosableBoneData
{
    public Vector3 Position { get; set; }

    public Quaternion Rotation { get; set; } = Quaternion.Identity;

    public PLMPosableBoneData DeepCopy() => new() { Position = Position, Rotation = Rotation };

    public void CopyTo(PLMPosableBoneData other) => (other.Position, other.Rotation) = (Position, Rotation);

    /// <summary>Moves some of the way from one bone to another; <paramref name="t"/> is clamped to 0..1.</summary>
    public void Mix(PLMPosableBoneData from, PLMPosableBoneData to, float t)
    {
        t = Scalar.Clamp01(t);
        Position = Vector3.Lerp(from.Position, to.Position, t);
        Rotation = Quaternion.Lerp(from.Rotation, to.Rotation, t);
    }
}
