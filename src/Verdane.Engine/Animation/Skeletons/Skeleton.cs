namespace Verdane.Engine.Animation;

/// <summary>A shared description of bones at rest. A <see cref="BoneTree"/> gives it objects in a scene.</summary>
public sealed class Skeleton
{
    private readonly SkeletonBone[] bones;
    private readonly Matrix4x4[] restMatrices;
    private readonly Matrix4x4[] inverseRestMatrices;
    private readonly Dictionary<BoneName, int> indices = [];

    public Skeleton(string name, IEnumerable<SkeletonBone> bones)
    {
        Name = name;
        this.bones = [.. bones];
        restMatrices = new Matrix4x4[Count];
        inverseRestMatrices = new Matrix4x4[Count];
        for (var i = 0; i < Count; i++)
        {
            var bone = this.bones[i];
            if (bone.Parent >= i || !indices.TryAdd(bone.Name, i))
                throw new ArgumentException($"Bone {bone.Name} of {name} is named twice or comes before its parent.", nameof(bones));

            var local = Matrix4x4.CreateFromQuaternion(bone.Rotation) * Matrix4x4.CreateTranslation(bone.Position);
            restMatrices[i] = bone.Parent < 0 ? local : local * restMatrices[bone.Parent];
            Matrix4x4.Invert(restMatrices[i], out inverseRestMatrices[i]);
        }
    }

    public string Name { get; }

    public int Count => bones.Length;

    public IReadOnlyList<SkeletonBone> Bones => bones;

    /// <summary>For each bone, from model space at rest to the bone's own space: what skinning needs.</summary>
    public ReadOnlySpan<Matrix4x4> InverseRestMatrices => inverseRestMatrices;

    /// <summary>The bone's index, or -1.</summary>
    public int IndexOf(BoneName name) => indices.GetValueOrDefault(name, -1);

    /// <summary>Where the bone rests in model space.</summary>
    public Vector3 RestPosition(BoneName name) => restMatrices[indices[name]].Translation;
}
