namespace Verdane.Game.Hud;

/// <summary>Describes an item in the world by its definition.</summary>
public sealed class ItemBehaviourInfo : Component, IItemInfoDisplayable
{
    [Wired] internal ItemBehavior itemBehaviour;

    public IInGameItemDisplayable GetInfo() => itemBehaviour.ItemData;
}
