namespace Verdane.Engine.Input;

/// <summary>Maps of actions with their bindings, read from JSON.</summary>
public sealed class ActionAsset : IDisposable
{
    private readonly List<ActionMap> maps = [];
    private string[]? mask;

    internal ActionAsset(string name) => Name = name;

    public string Name { get; }

    public IEnumerable<BoundAction> Actions => maps.SelectMany(map => map.Actions);

    public ActionMap this[string name]
    {
        get
        {
            foreach (var map in maps)
            {
                if (map.Name.Equals(name, StringComparison.OrdinalIgnoreCase))
                    return map;
            }

            throw new KeyNotFoundException($"Action asset '{Name}' has no map '{name}'.");
        }
    }

    /// <summary>Reads an asset. Its own interactions and processors must be in <see cref="BindingRegistry"/> by then.</summary>
    public static ActionAsset Parse(string json) => ActionAssetReader.Read(json);

    public void Enable() => maps.ForEach(map => map.Enable());

    public void Disable() => maps.ForEach(map => map.Disable());

    /// <summary>Lets only bindings of these groups act, and those of no group unless their map masks them too. Null lets all act.</summary>
    public void MaskTo(IEnumerable<string>? groups)
    {
        mask = groups?.ToArray();
        foreach (var action in Actions)
            action.Resolve();
    }

    public void Dispose()
    {
        Disable();
        maps.Clear();
    }

    internal bool IsMasked => mask is not null;

    internal ActionMap AddMap(string name, BoundAction[] actions)
    {
        maps.Add(new ActionMap(this, name, actions));
        return maps[^1];
    }

    internal bool Allows(string[] groups) =>
        mask is null || groups.Length == 0 || groups.Intersect(mask, StringComparer.OrdinalIgnoreCase).Any();
}
