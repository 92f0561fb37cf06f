namespace Verdane.Game.Player;

/// <summary>How a front-end puts an item into a hand.</summary>
public interface IItemToHandsSetter
{
    ItemBehavior? GetItemInHand(bool isDominantHand);

    void SetToHands(bool inDominanthand, ItemBehavior itemBehavior);
}
