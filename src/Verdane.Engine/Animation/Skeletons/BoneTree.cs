namespace Verdane.Engine.Animation;

/// <summary>A skeleton's bones as objects below this one. Code may read them, write them and parent things to them.</summary>
public sealed class BoneTree(Skeleton skeleton) : Component
{
    private const int FramesBetweenSkinSearches = 60;

    private readonly List<SkinnedVisual> skins = [];
    private int nextSkinSearch;

    public Skeleton Skeleton => skeleton;

    /// <summary>In the skeleton's order. Made on first use, so a template can hang things on them while it is built.</summary>
    public Transform[] Transforms => field ??= CreateBones();

    public Transform this[BoneName name] => Find(name) ?? throw new ArgumentException($"{skeleton.Name} has no bone {name}.", nameof(name));

    public Transform? Find(BoneName name) => skeleton.IndexOf(name) is >= 0 and var index ? Transforms[index] : null;

    /// <summary>Whether there are skinned visuals below this object and no camera shows any of them.</summary>
    internal bool IsOutOfSight()
    {
        if (skins is [{ IsOnScreen: true }, ..])
            return false;

        if (Time.Frame >= nextSkinSearch)
        {
            nextSkinSearch = Time.Frame + FramesBetweenSkinSearches;
            skins.Clear();
            Object.GetAllInChildren(skins);
        }

        foreach (var skin in skins)
        {
            if (skin.IsOnScreen || !skin.IsLive)
                return false;
        }

        return skins.Count > 0;
    }

    protected override void OnCreate() => _ = Transforms;

    private Transform[] CreateBones()
    {
        var bones = new Transform[skeleton.Count];
        for (var i = 0; i < bones.Length; i++)
        {
            var bone = skeleton.Bones[i];
            bones[i] = (bone.Parent < 0 ? Object : bones[bone.Parent].Object).Child(bone.Name.Text).Transform;
            bones[i].SetLocal(bone.Position, bone.Rotation);
        }

        return bones;
    }
}
