namespace Verdane.Game.World;

/// <summary>Something that reports having been gathered whole.</summary>
public interface IItemGathererCallback
{
    event Action<SceneObject>? OnAllItemsGathered;
}
