namespace Verdane.Engine.Input;

/// <summary>A named set of actions that are switched on and off together.</summary>
public sealed class ActionMap
{
    private readonly BoundAction[] actions;

    internal ActionMap(ActionAsset asset, string name, BoundAction[] actions)
    {
        Asset = asset;
        Name = name;
        this.actions = actions;
        foreach (var action in actions)
            action.Map = this;
    }

    public ActionAsset Asset { get; }

    public string Name { get; }

    public IReadOnlyList<BoundAction> Actions => actions;

    /// <summary>Whether a mask also keeps out the bindings of no group. Set before masking.</summary>
    public bool MasksUngrouped { get; set; }

    public BoundAction this[string name] => Find(name) ?? throw new KeyNotFoundException($"Map '{Name}' has no action '{name}'.");

    public BoundAction? Find(string name)
    {
        foreach (var action in actions)
        {
            if (action.Name.Equals(name, StringComparison.OrdinalIgnoreCase))
                return action;
        }

        return null;
    }

    public void Enable() => Array.ForEach(actions, action => action.Enable());

    public void Disable() => Array.ForEach(actions, action => action.Disable());

    internal bool Allows(string[] groups) => groups.Length > 0 || !MasksUngrouped ? Asset.Allows(groups) : !Asset.IsMasked;
}
