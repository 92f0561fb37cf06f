namespace Verdane.Game.Pellam;

/// <summary>The bones of a finger, from its root to its tip.</summary>
public sealed class PLMPosableFingerData
{
    public List<PLMPosableBoneData> Bones { get; init; } = [];

    public PLMPosableFingerData DeepCopy() => new() { Bones = Bones.ConvertAll(static bone => bone.DeepCopy()) };

    public void CopyTo(PLMPosableFingerData other)
    {
        for (var index = 0; index < Bones.Count; index++)
            Bones[index].CopyTo(other.Bones[index]);
    }

    /// <summary>Moves each bone that both ends have some of the way from one to the other.</summary>
    public void Mix(PLMPosableFingerData from, PLMPosableFingerData to, float t)
    {
        var count = Math.Min(Bones.Count, Math.Min(from.Bones.Count, to.Bones.Count));
        for (var index = 0; index < count; index++)
            Bones[index].Mix(from.Bones[index], to.Bones[index], t);
    }
}
