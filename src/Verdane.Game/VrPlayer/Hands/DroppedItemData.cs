using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>An item has left its player's hands.</summary>
/// <param name="grabbable">What the hand held it by.</param>
/// <param name="droppedAmount">How many of the item go.</param>
public delegate void DroppedItemData(ItemBehavior item, PLMGrabbable grabbable, bool isRightHand, int droppedAmount);
