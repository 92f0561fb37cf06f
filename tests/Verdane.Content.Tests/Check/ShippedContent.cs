using System.Collections;
using System.Reflection;
using Verdane.Development;

namespace Verdane.Content.Tests;

/// <summary>Everything that the builds ship: their scenes, built asleep, every template's prototype, and all that these refer to.</summary>
internal sealed class ShippedContent
{
    public const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Dictionary<bool, ShippedContent> Gathered = [];

    private readonly HashSet<object> seen = new(ReferenceEqualityComparer.Instance);
    private readonly Queue<object> unvisited = new();

    /// <summary>What builds of one family ship. Of what all have, each family builds its own.</summary>
    private ShippedContent(IEnumerable<BuildKind> family)
    {
        FrontEnd.Current = FrontEnd.Of(family.First());
        foreach (var build in family)
        {
            foreach (var scene in GameBuilds.Scenes(build))
                Reach(scene.BuildDormant().Roots.ToArray());
            Reach(GameAreas.NetTemplates(FrontEnd.Of(build)));
        }

        while (unvisited.TryDequeue(out var thing))
            Visit(thing);
    }

    private ShippedContent()
    {
        Template.ForgetPrototypes();
        DevelopmentKit.Install(new DevelopmentSetup());
        Families = Enum.GetValues<BuildKind>().GroupBy(build => FrontEnd.Of(build).Family)
            .ToDictionary(family => family.Key, family => new ShippedContent(family));
        foreach (var part in Families.Values)
        {
            seen.UnionWith(part.seen);
            HeldControls.UnionWith(part.HeldControls);
        }

        FrontEnd.Current = FrontEnd.Of(BuildKind.Pc);
    }

    /// <summary>The code whose types a designer places: the game's, and that of the developers' tools.</summary>
    public static Assembly[] Game { get; } = [typeof(GameManager).Assembly, typeof(DevelopmentSetup).Assembly];

    /// <summary>What each family of builds alone ships, by its name.</summary>
    public IReadOnlyDictionary<string, ShippedContent> Families { get; } = new Dictionary<string, ShippedContent>();

    /// <summary>The controls that a game component holds, and so may listen to at run time.</summary>
    public HashSet<Control> HeldControls { get; } = [];

    /// <summary>What goes with the running host, which is that of a release or of a development build.</summary>
    public static ShippedContent Get()
    {
        if (!Gathered.TryGetValue(App.IsDevelopmentBuild, out var content))
            Gathered[App.IsDevelopmentBuild] = content = new ShippedContent();
        return content;
    }

    public static IEnumerable<FieldInfo> FieldsOf(object thing)
    {
        for (var type = thing.GetType(); type is not null && !IsEngine(type); type = type.BaseType)
        {
            foreach (var field in type.GetFields(Declared))
                yield return field;
        }
    }

    public IEnumerable<T> All<T>() => seen.OfType<T>();

    /// <summary>The components, assets and records of the game itself.</summary>
    public IEnumerable<object> GameObjects() => seen.Where(thing => Game.Contains(thing.GetType().Assembly));

    private static bool IsEngine(Type type) => type.Assembly == typeof(Component).Assembly;

    private void Reach(object? thing)
    {
        if (thing is not (null or string or Delegate or Enum or MemberInfo) && !thing.GetType().IsPrimitive && seen.Add(thing))
            unvisited.Enqueue(thing);
    }

    private void Visit(object thing)
    {
        switch (thing)
        {
            case SceneObject node:
                Reach(node.Components.ToArray());
                Reach(node.Children.ToArray());
                break;
            case Template template:
                Reach(template.Prototype);
                break;
            case Film film:
                Reach(new Template(film.Name, root => film.Build(root)).Prototype);
                break;
            case Component component:
                Reach(component.Object?.Root);
                Reach((component as MotionPlayer)?.Graph);
                Reach((component as RecyclingList)?.CellTemplate);
                VisitFields(component);
                break;
            case IEnumerable many and (ICollection or IDictionary):
                foreach (var element in many)
                    Hold(element, thing is not Component[]);
                break;
            default:
                VisitFields(thing);
                break;
        }
    }

    private void VisitFields(object thing)
    {
        foreach (var field in FieldsOf(thing).Where(field => !field.FieldType.IsPointer))
            Hold(field.GetValue(thing), isHeld: true);
    }

    private void Hold(object? thing, bool isHeld)
    {
        if (isHeld && thing is Control control)
            HeldControls.Add(control);
        Reach(thing);
    }
}
