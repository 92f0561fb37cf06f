namespace Verdane.Engine.Scenes;

/// <summary>A named build function. It runs on an inactive object, so everything is wired before the first hook.</summary>
public sealed class Template
{
    private static readonly WeakRegistry<Template> Registry = new();

    private readonly Action<SceneObject> build;
    private SceneObject? prototype;

    public Template(string name, Action<SceneObject> build)
    {
        Name = name;
        this.build = build;
        Registry.Add(this);
    }

    /// <summary>Every template defined so far.</summary>
    public static List<Template> All => Registry.ToList();

    public string Name { get; }

    /// <summary>A copy that belongs to no scene and never wakes, for code that reads what a copy would hold.</summary>
    public SceneObject Prototype
    {
        get
        {
            if (prototype is null)
            {
                // Assigned before it is built: a template may refer, through an asset, to its own prototype.
                prototype = new SceneObject(Name, null, null, held: true) { Template = this };
                build(prototype);
            }

            return prototype;
        }
    }

    /// <summary>
    /// A component of the prototype. Keep it in a field and call <see cref="TemplateCopies.Instantiate"/> on it for typed copies.
    /// </summary>
    public T Get<T>() where T : class =>
        Prototype.GetInChildren<T>(includeInactive: true)
        ?? throw new InvalidOperationException($"Template {Name} has no {typeof(T).Name}.");

    /// <summary>Has every prototype built anew when it is next asked for, since what the build functions depend on has changed.</summary>
    public static void ForgetPrototypes() => All.ForEach(template => template.prototype = null);

    public Template Variant(string name, Action<SceneObject> differences) => new(name, build + differences);

    /// <summary>Makes a copy under a parent, or in the active scene. <paramref name="prepare"/> runs before any of its hooks.</summary>
    public SceneObject Instantiate(SceneObject? parent = null, Action<SceneObject>? prepare = null) =>
        Instantiate(parent, null, null, prepare);

    /// <summary>Makes a copy at a pose in the world.</summary>
    public SceneObject Instantiate(Vector3 position, Quaternion rotation, SceneObject? parent = null) =>
        Instantiate(parent, null, new Pose(position, rotation), null);

    public override string ToString() => Name;

    internal SceneObject Instantiate(SceneObject? parent, Scene? scene, Pose? pose, Action<SceneObject>? prepare)
    {
        var copy = new SceneObject(Name, parent, parent is null ? scene ?? Stage.ActiveScene : null, held: true) { Template = this };
        build(copy);
        if (pose is { } place)
            copy.Transform.Pose = place;
        prepare?.Invoke(copy);
        copy.Release();
        return copy;
    }
}
