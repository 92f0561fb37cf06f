/*
 * Holds the improvements and finds one by id with a linear search.
 */
namespace Verdane.Game.Items;

/// <summary>Every improvement of the game.</summary>
public sealed class ImprovementsList : DataAsset
{
    internal List<ImprovementData> items = [];

    public List<ImprovementData> Items => items;

    /// <summary>
    /// An unknown id logs an error and returns null, so callers must handle null.
    /// </summary>
    public ImprovementData? GetItemById(int id)
    {
        var improvement = items.Find(item => item.Id == id);
        if (improvement is null)
            Log.Error($"Couldn't get item with id = {id}", this);
        return improvement;
    }
}
