using Verdane.Protocol;

namespace Verdane.Engine.Tests.Net;

/// <summary>The templates and the scene that the network tests play with.</summary>
internal static class Crates
{
    public static readonly Template Plain = new("Plain", root =>
    {
        root.Add(new NetObject());
        root.Add(new Crate());
        root.Add(new NetTransform());
    });

    public static readonly Template Heirloom =
        Plain.Variant("Heirloom", root => root.Require<NetObject>().WhenAuthorityLeaves = Succession.Master);

    public static readonly Template Litter =
        Plain.Variant("Litter", root => root.Require<NetObject>().WhenAuthorityLeaves = Succession.Nobody);

    public static readonly Template Own =
        Plain.Variant("Own", root => root.Require<NetObject>().WhenAuthorityLeaves = Succession.Never);

    public static readonly Template Stacked = Plain.Variant("Stacked", root => root.Child(Plain));

    public static readonly Template Slow = Stacked.Variant("Slow", root =>
    {
        root.Require<NetObject>().WhenAuthorityLeaves = Succession.Master;
        root.Add(new Slowness());
    });

    public static readonly Template Locked = new("Locked", root =>
    {
        root.Add(new NetObject());
        root.Child("Body").Add(new LockedCrate { Amount = 9 });
    });

    public static readonly Template Linked = Plain.Variant("Linked", root => root.Add(new ChainLink()));

    public static readonly Template Rationed =
        Heirloom.Variant("Rationed", root => root.Require<NetObject>().Quota = new ObjectQuota(Kind: 1, Each: 4, EachPerPlayer: 2, Left: 12));

    public static readonly NetTemplates Table = new([Plain, Heirloom, Litter, Own, Stacked, Slow, Locked, Linked, Rationed]);

    /// <summary>Three crates of one name, the last of them inactive.</summary>
    public static readonly SceneDefinition Yard = new("Yard", scene =>
    {
        scene.Child(Plain);
        scene.Child(Plain);
        scene.Child(Plain).SetActive(false);
    });

    public static Crate[] In(Scene scene) => [.. scene.Roots.ToArray().Select(root => root.Require<Crate>())];
}
