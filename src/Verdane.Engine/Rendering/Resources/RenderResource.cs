namespace Verdane.Engine.Rendering;

/// <summary>Data of which the graphics device keeps a copy. The copy is freed when the resource is collected.</summary>
public abstract class RenderResource
{
    private static int lastId;

    public string Name { get; set; } = "";

    public int Id { get; } = Interlocked.Increment(ref lastId);

    /// <summary>Grows with every change, which tells the device that its copy is stale.</summary>
    public int Version { get; protected set; }

    public override string ToString() => Name;
}
