namespace Verdane.Content.Models;

/// <summary>The bones and sockets of a figure at rest.</summary>
public sealed class FigureRig(RigBone[] bones, RigSocket[] sockets)
{
    /// <summary>Hardly seen by day, but enough to tell friend from foe against the ground at night.</summary>
    private const float NightGlow = 0.06f;

    public IReadOnlyList<RigBone> Bones => bones;

    public Skeleton Skeleton => field ??= new Skeleton(bones[0].Name, bones.Select(bone => new SkeletonBone(
        bone.Name, bone.Parent, bone.Position - (bone.Parent < 0 ? Vector3.Zero : bones[bone.Parent].Position), Quaternion.Identity)));

    private Matrix4x4[] BindPoses => field ??= Skeleton.InverseRestMatrices.ToArray();

    /// <summary>Gives an object these bones, with an empty child for each socket.</summary>
    public PlacedFigure AddTo(SceneObject root)
    {
        var tree = root.Add(new BoneTree(Skeleton));
        var placed = new Dictionary<string, Transform>();
        foreach (var socket in sockets)
        {
            placed[socket.Name] = tree.Transforms[socket.Bone].Object.Child(socket.Name).Transform;
            placed[socket.Name].SetLocal(socket.Position - bones[socket.Bone].Position, socket.Rotation);
        }

        return new PlacedFigure(tree, placed);
    }

    /// <summary>Builds a mesh whose pieces are bound to these bones.</summary>
    internal Mesh Skin(string name, Action<MeshBuilder> build)
    {
        var m = new MeshBuilder(Hash.Of(name));
        build(m);
        foreach (ref var corner in m.All.Corners)
            corner.Glow = MathF.Max(corner.Glow, NightGlow);

        var mesh = m.ToMesh(name);
        mesh.BindPoses = BindPoses;
        return mesh;
    }
}
