using System.Runtime.InteropServices;

namespace Verdane.Engine.Scenes;

/// <summary>A set of root objects that are loaded and unloaded together.</summary>
public sealed class Scene
{
    private SceneObject[] builtRoots = [];

    internal Scene(string name) => Name = name;

    public string Name { get; }

    /// <summary>False while the scene loads, and again from the moment it begins to unload.</summary>
    public bool IsLoaded => IsAwake && !IsLeaving;

    public ReadOnlySpan<SceneObject> Roots => CollectionsMarshal.AsSpan(RootList);

    /// <summary>The roots that were made or moved here since the scene was built.</summary>
    public IEnumerable<SceneObject> LaterRoots => IsAwake ? RootList.Except(builtRoots) : [];

    internal List<SceneObject> RootList { get; } = [];

    /// <summary>False while the scene is being built: its objects stay inactive until all of them are there.</summary>
    internal bool IsAwake { get; private set; }

    /// <summary>Whether it begins to unload, or will as soon as it is loaded.</summary>
    internal bool IsLeaving { get; set; }

    /// <summary>Makes an empty root object.</summary>
    public SceneObject Child(string name) => new(name, null, this, held: false);

    public SceneObject Child(Template template) => template.Instantiate(null, this, null, null);

    public override string ToString() => Name;

    internal void Wake()
    {
        IsAwake = true;
        builtRoots = [.. RootList];
        Activation.Refresh(builtRoots);
    }

    internal void DestroyObjects()
    {
        IsLeaving = true;

        // What the destroy hooks leave behind in the scene goes in the next round, without waking.
        IsAwake = false;
        SceneObject[] roots = [.. RootList];
        SceneObject.DestroyTogether(roots);
        SceneObject.DestroyTogether([.. RootList]);
        builtRoots = [];
        foreach (var root in roots)
            root.LetGoOfChildren();
    }
}
