using System.Runtime.InteropServices;

namespace Verdane.Engine.Scenes;

/// <summary>A node of a scene: a transform, components and children.</summary>
public sealed class SceneObject : IDestructible
{
    public const string NoTag = "Untagged";

    private readonly List<Component> components = [];
    private readonly List<SceneObject> children = [];
    private bool isDestroying;
    private bool isHeld;

    /// <summary>Makes an active object at the root of the active scene.</summary>
    public SceneObject(string name) : this(name, null, Stage.ActiveScene, held: false)
    {
    }

    /// <summary>A held object stays inactive, whatever its own flag says, until <see cref="Release"/>.</summary>
    internal SceneObject(string name, SceneObject? parent, Scene? scene, bool held)
    {
        Name = name;
        Transform = new Transform(this, parent?.Transform);
        Parent = parent;
        Scene = parent is null ? scene : parent.Scene;
        Layer = parent?.Layer ?? 0;
        isHeld = held;
        Siblings?.Add(this);
        parent?.CountChildChange();
        IsActiveInHierarchy = ShouldBeActive;
    }

    public string Name { get; set; }

    public string Tag { get; set; } = NoTag;

    /// <summary>0 to 31. A new child starts on its parent's layer.</summary>
    public int Layer
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value is >= 0 and < Layers.Count
                ? value
                : throw new ArgumentOutOfRangeException(nameof(value), value, "No such layer.");
            Notify(static listener => listener.LayerChanged());
        }
    }

    public Transform Transform { get; }

    public SceneObject? Parent { get; private set; }

    /// <summary>Null for a template's prototype, and for what is destroyed.</summary>
    public Scene? Scene { get; private set; }

    /// <summary>The template this object is the root of, if any.</summary>
    public Template? Template { get; internal set; }

    /// <summary>A live view: copy it before a loop that adds, removes or re-parents children.</summary>
    public ReadOnlySpan<SceneObject> Children => CollectionsMarshal.AsSpan(children);

    public ReadOnlySpan<Component> Components => CollectionsMarshal.AsSpan(components);

    /// <summary>The object's own flag.</summary>
    public bool IsActive { get; private set; } = true;

    public bool IsActiveInHierarchy { get; private set; }

    public bool IsDestroyed { get; private set; }

    /// <summary>True from the first hook of its destruction, or of an ancestor's. <see cref="IsDestroyed"/> follows the last.</summary>
    public bool IsBeingDestroyed => isDestroying || Parent is { IsBeingDestroyed: true };

    public SceneObject Root => Parent?.Root ?? this;

    public int SiblingIndex
    {
        get => Siblings?.IndexOf(this) ?? 0;
        set
        {
            if (Siblings is not { } siblings || !siblings.Remove(this))
                return;
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            Parent?.CountChildChange();
            Parent?.Notify(static listener => listener.ChildrenChanged());
        }
    }

    /// <summary>Every hook that a component of this object overrides, or once did.</summary>
    internal Hooks Hooks { get; private set; }

    /// <summary>Rises when a child is added, removed, reordered or switched, before any hook hears of it.</summary>
    internal int ChildrenVersion { get; private set; }

    private List<SceneObject>? Siblings => Parent?.children ?? Scene?.RootList;

    private bool ShouldBeActive => IsActive && !isHeld && !isDestroying && (Parent?.IsActiveInHierarchy ?? Scene is { IsAwake: true });

    /// <summary>Makes an object that belongs to no scene, and so stays asleep until it is given a parent.</summary>
    public static SceneObject Loose(string name) => new(name, null, null, held: false);

    public void SetActive(bool active)
    {
        if (IsActive == active)
            return;
        IsActive = active;
        Parent?.CountChildChange();
        Activation.Refresh(this);
        Parent?.Notify(static listener => listener.ChildrenChanged());
    }

    /// <summary>Adds a component. On an active object its create and enable hooks run before this returns.</summary>
    public T Add<T>(T component) where T : Component
    {
        component.Attach(this);
        components.Add(component);
        Hooks |= component.Kind.Hooks;
        component.Refresh();
        return component;
    }

    public T Add<T>() where T : Component, new() => Add(new T());

    /// <summary>Makes an empty child at this object's origin.</summary>
    public SceneObject Child(string name)
    {
        var child = new SceneObject(name, this, null, held: false);
        Notify(static listener => listener.ChildrenChanged());
        return child;
    }

    public SceneObject Child(Template template) => template.Instantiate(this);

    public void SetParent(SceneObject? parent, bool keepWorldPose = true)
    {
        if (parent == Parent || isDestroying)
            return;
        if (parent is not null && (parent.IsDestroyed || parent.IsInside(this)))
        {
            Log.Error($"'{Name}' cannot become a child of '{parent.Name}', which is destroyed or inside it.", this);
            return;
        }

        var (pose, scale) = (Transform.Pose, Transform.WorldScale);
        Relink(parent, parent is null ? Scene : parent.Scene);
        if (keepWorldPose)
        {
            Transform.Pose = pose;
            Transform.WorldScale = scale;
        }

        Activation.Refresh(this);
        NotifyDown(static listener => listener.AncestryChanged());
    }

    /// <summary>Makes this a root of another scene, where it stands.</summary>
    public void MoveTo(Scene scene)
    {
        SetParent(null);
        Relink(null, scene);
        Activation.Refresh(this);
    }

    /// <summary>Makes this a root that no scene load destroys.</summary>
    public void KeepAcrossScenes() => MoveTo(Stage.Current.Kept);

    /// <summary>True for the object itself and for everything below it.</summary>
    public bool IsInside(SceneObject ancestor) => this == ancestor || (Parent?.IsInside(ancestor) ?? false);

    /// <summary>Destroys the object and its children at the end of the frame in which the delay runs out.</summary>
    public void Destroy(float delay = 0) => Stage.Current.Destructions.Add(DestroyNow, delay);

    public void DestroyNow() => DestroyTogether(this);

    public override string ToString() => Parent is null ? Name : $"{Parent}/{Name}";

    /// <summary>Disables everything first and marks it gone last, so that the hooks on the way still find their neighbours.</summary>
    internal static void DestroyTogether(params ReadOnlySpan<SceneObject> roots)
    {
        using var doomed = ListLease<SceneObject>.Take();
        foreach (var root in roots)
        {
            if (root.isDestroying)
                continue;
            root.isDestroying = true;
            doomed.List.Add(root);
        }

        Activation.Refresh(CollectionsMarshal.AsSpan(doomed.List));

        using var retiring = ListLease<Component>.Take();
        foreach (var root in doomed.List)
            root.GetAllInChildren(retiring.List, includeInactive: true);
        foreach (var component in retiring.List)
        {
            // A destroy hook further up may have let go of a child, which then lives on.
            if (component.Object.IsBeingDestroyed)
                component.Retire();
        }

        foreach (var root in doomed.List)
        {
            root.Siblings?.Remove(root);
            root.Parent?.CountChildChange();
            root.Transform.Unlist();
            root.MarkDestroyed();
            root.Parent?.Notify(static listener => listener.ChildrenChanged());
        }
    }

    internal void Release()
    {
        isHeld = false;
        Activation.Refresh(this);
        Parent?.Notify(static listener => listener.ChildrenChanged());
    }

    /// <summary>Without this, one stale reference to a collider or a button would keep its whole scene in memory.</summary>
    internal void LetGoOfChildren()
    {
        if (!IsDestroyed)
            return;
        foreach (var child in children)
            child.LetGoOfChildren();
        children.Clear();
    }

    internal void Forget(Component component) => components.Remove(component);

    internal void UpdateActivity(List<Component> changed)
    {
        if (IsActiveInHierarchy == ShouldBeActive)
            return;
        IsActiveInHierarchy = !IsActiveInHierarchy;
        changed.AddRange(components);
        foreach (var child in children)
            child.UpdateActivity(changed);
    }

    private void Relink(SceneObject? parent, Scene? scene)
    {
        var previous = Parent;
        Siblings?.Remove(this);
        Parent = parent;
        SetScene(scene);
        Siblings?.Add(this);
        previous?.CountChildChange();
        parent?.CountChildChange();
        Transform.Relink(parent?.Transform);
        previous?.Notify(static listener => listener.ChildrenChanged());
        parent?.Notify(static listener => listener.ChildrenChanged());
    }

    private void CountChildChange()
    {
        ChildrenVersion++;
        Transform.OwnChangeWatcher?.NoteChange();
    }

    private void SetScene(Scene? scene)
    {
        if (Scene == scene)
            return;
        Scene = scene;
        foreach (var child in children)
            child.SetScene(scene);
    }

    private void MarkDestroyed()
    {
        isDestroying = IsDestroyed = Transform.IsDestroyed = true;
        Scene = null;
        foreach (var component in components)
            component.MarkDestroyed();
        foreach (var child in children)
            child.MarkDestroyed();
    }

    private void Notify(Action<IHierarchyListener> change)
    {
        for (var index = 0; index < components.Count; index++)
        {
            if (components[index] is IHierarchyListener listener && components[index].IsLive)
                change(listener);
        }
    }

    private void NotifyDown(Action<IHierarchyListener> change)
    {
        if (!IsActiveInHierarchy)
            return;
        Notify(change);
        for (var index = 0; index < children.Count; index++)
            children[index].NotifyDown(change);
    }
}
