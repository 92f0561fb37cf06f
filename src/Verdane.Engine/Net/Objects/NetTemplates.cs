namespace Verdane.Engine.Net;

/// <summary>The templates that can be spawned. They travel as a hash of their name, so builds may list them in any order.</summary>
public sealed class NetTemplates
{
    private readonly Dictionary<int, Template> byId = [];
    private uint? layoutHash;

    public NetTemplates(IEnumerable<Template> templates)
    {
        All = [.. templates.Distinct()];
        foreach (var template in All)
        {
            if (!byId.TryAdd(Hash(template), template))
                throw new ArgumentException($"Templates {template} and {byId[Hash(template)]} need names that differ.", nameof(templates));
        }
    }

    public IReadOnlyList<Template> All { get; }

    /// <summary>
    /// Names all that the templates are built from, the code included. With it, their layout is worked out at the first start only,
    /// since that builds each of them once.
    /// </summary>
    public string? Version { get; init; }

    /// <summary>Differs between games whose objects hold other properties or remote calls, or hold them in another order.</summary>
    internal uint LayoutHash => layoutHash ??= Version is null
        ? HashLayouts()
        : BitConverter.ToUInt32(DiskCache.GetOrCreate("layouts", Version, () => BitConverter.GetBytes(HashLayouts())));

    internal Template? Find(int id) => byId.GetValueOrDefault(id);

    internal int IdOf(Template template) => Find(Hash(template)) == template
        ? Hash(template)
        : throw new InvalidOperationException($"{template} cannot be spawned: it is not in {nameof(NetSettings)}.Templates.");

    private uint HashLayouts()
    {
        var hash = 0u;
        foreach (var (id, template) in byId.OrderBy(static entry => entry.Key))
        {
            hash = NameHash.Of(template.Prototype.Require<NetObject>().Quota.ToString(), NameHash.Mix(hash, (uint)id));
            foreach (var netObject in template.Prototype.GetAllInChildren<NetObject>(includeInactive: true))
                hash = NameHash.Mix(hash, netObject.LayoutHash);
        }

        return hash;
    }

    private static int Hash(Template template) => (int)(NameHash.Of(template.Name) >> 1);
}
