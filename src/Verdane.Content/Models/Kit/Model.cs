using System.Runtime.CompilerServices;

namespace Verdane.Content.Models;

/// <summary>A named shape, built on first use from any thread and then shared by everything that shows it.</summary>
public sealed class Model
{
    private static readonly ConditionalWeakTable<Mesh, Model> Makers = [];

    private readonly Action<MeshBuilder> build;
    private readonly Lock building = new();
    private readonly Lazy<Mesh> mesh;
    private MeshBuilder? source;
    private List<Mark>? marks;

    public Model(string name, Action<MeshBuilder> build, Material? material = null)
    {
        Name = name;
        Material = material ?? Finishes.Matte;
        this.build = build;
        mesh = new Lazy<Mesh>(() =>
        {
            var made = Source.ToMesh(name);
            Makers.Add(made, this);
            source = null;
            return made;
        });
    }

    /// <summary>The model that a mesh was made for.</summary>
    public static Model Of(Mesh mesh) => Makers.TryGetValue(mesh, out var model) ? model : throw new ArgumentException($"{mesh} is no model's.");

    public string Name { get; }

    public Material Material { get; }

    public Mesh Mesh => mesh.Value;

    public IReadOnlyList<Mark> Marks => marks ?? Source.Marks;

    public Bounds Bounds => Mesh.Bounds;

    /// <summary>
    /// The triangles, for the mesh and for models that include this one. Few do once the mesh is there, and they take far more
    /// memory than it, so then they may go, to be built again if they are wanted.
    /// </summary>
    internal MeshBuilder Source
    {
        get
        {
            lock (building)
            {
                if (source is not null)
                    return source;

                var builder = new MeshBuilder(Hash.Of(Name));
                build(builder);
                builder.Corners.TrimExcess();
                marks = builder.Marks;
                source = mesh.IsValueCreated ? null : builder;
                return builder;
            }
        }
    }

    /// <summary>Several takes on one shape, each with its own random sequence and given its index.</summary>
    public static Model[] Variants(string name, int count, Action<MeshBuilder, int> build, Material? material = null) =>
        [.. Enumerable.Range(0, count).Select(index => new Model($"{name} {index + 1}", m => build(m, index), material))];

    public IEnumerable<Mark> MarksNamed(string name) => Marks.Where(mark => mark.Name == name);

    /// <summary>The first mark of that name.</summary>
    public Mark Mark(string name) =>
        MarksNamed(name).Cast<Mark?>().FirstOrDefault() ?? throw new KeyNotFoundException($"The model {Name} has no mark '{name}'.");

    public override string ToString() => Name;
}
