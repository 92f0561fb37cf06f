namespace Verdane.Content.Models;

/// <summary>A named shape, built on first use from any thread and then shared by everything that shows it.</summary>
public sealed class Model
{
    private readonly Lazy<MeshBuilder> source;
    private readonly Lazy<Mesh> mesh;

    public Model(string name, Action<MeshBuilder> build, Material? material = null)
    {
        Name = name;
        Material = material ?? Finishes.Matte;
        source = new Lazy<MeshBuilder>(() =>
        {
            var builder = new MeshBuilder(Hash.Of(name));
            build(builder);
            builder.Corners.TrimExcess();
            return builder;
        });
        mesh = new Lazy<Mesh>(() => Source.ToMesh(name));
    }

    public string Name { get; }

    public Material Material { get; }

    public Mesh Mesh => mesh.Value;

    public IReadOnlyList<Mark> Marks => Source.Marks;

    public Bounds Bounds => Mesh.Bounds;

    internal MeshBuilder Source => source.Value;

    /// <summary>Several takes on one shape, each with its own random sequence and given its index.</summary>
    public static Model[] Variants(string name, int count, Action<MeshBuilder, int> build, Material? material = null) =>
        [.. Enumerable.Range(0, count).Select(index => new Model($"{name} {index + 1}", m => build(m, index), material))];

    public IEnumerable<Mark> MarksNamed(string name) => Marks.Where(mark => mark.Name == name);

    /// <summary>The first mark of that name.</summary>
    public Mark Mark(string name) =>
        MarksNamed(name).Cast<Mark?>().FirstOrDefault() ?? throw new KeyNotFoundException($"The model {Name} has no mark '{name}'.");

    public override string ToString() => Name;
}
