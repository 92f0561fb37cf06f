namespace Verdane.Engine.Rendering;

/// <summary>
/// What a camera would see if it turned, made ahead on another core, one mesh at a time. The device should have it by the time it is needed.
/// </summary>
public sealed class UpcomingMesh
{
    private Task<Mesh>? making;

    public bool IsIdle => making == null;

    public void Make(Lazy<Mesh> mesh) => making = Task.Run(() => mesh.Value);

    /// <summary>Hands out the mesh once it is made, and is free for the next.</summary>
    public Mesh? Take()
    {
        if (making is not { IsCompleted: true } done)
        {
            return null;
        }

        making = null;
        return done.Result;
    }
}
