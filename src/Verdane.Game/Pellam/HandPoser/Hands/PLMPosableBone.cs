/*
 * Wraps a bone's transform and reads its pose relative to the parent.
 */
namespace Verdane.Game.Pellam;

public sealed class PLMPosableBone
{
    public required Transform Transform { get; init; }

    public PLMPosableBoneData GetBoneData() => new() { Position = Transform.LocalPosition, Rotation = Transform.LocalRotation };
}
