namespace Verdane.Game.World;

/// <summary>Something in the world that the time of day drives.</summary>
public abstract class CycleData
{
    public abstract void ProcessData(in TimelineData data);

    /// <summary>Undoes the look on whatever outlives the map, as shared materials do.</summary>
    public virtual void Reset()
    {
    }
}
