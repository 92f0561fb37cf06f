namespace Verdane.Game.World;

/// <summary>Applies its entry for a platform, once: the other platforms' entries are then let go.</summary>
public abstract class GraphicPlatformChanger<T> : Component, IGraphicPlatformChanger
{
    internal List<EnumToData<GraphicPlatform, T>> platforms = [];

    protected virtual bool KeepsEntries => false;

    public void ChangeGraphicPlatform(GraphicPlatform platform)
    {
        if (platforms.Find(entry => entry.Platform == platform) is { } entry)
            Apply(entry.Data);

        if (!KeepsEntries)
            platforms.Clear();
    }

    protected abstract void Apply(T entry);
}
