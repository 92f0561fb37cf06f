using System.Collections;
using Verdane.Game.VrPlayer;

namespace Verdane.Headset;

/// <summary>
/// Takes out of the backpack's page what goes with the thing in the other hand, such as food for a skewer, and which that hand could only trade
/// it for.
/// </summary>
internal static class Picking
{
    private const float SecondsToPoint = 0.2f;
    private const float Patience = 0.6f;

    public static bool Suits(SimulatedHand hand, ItemCell cell) =>
        hand.Other.Held?.Object.Get<ItemBehavior>() is { } held
        && ItemPrefabsCollection.Instance.GetItemData(cell.Id)?.Prefab?.Get<ItemBehavior>() is { } chosen && Skewer.IsPair(held, chosen);

    public static IEnumerator Pick(SimulatedHand hand)
    {
        hand.Cursor = hand.Other.Cursor;
        hand.Go(hand.PointAtCursor, SecondsToPoint);
        yield return Waiting.While(() => Panel.IsOpen && !hand.HasArrived);
        yield return Waiting.While(() => VRGripItemEquip.FindCell(hand.Side) is null, atMost: Patience);
        if (VRGripItemEquip.FindCell(hand.Side) is null)
            yield break;

        // Also an empty hand has to be seen open first, or in a slow frame nothing would have closed.
        hand.Fingers.Open();
        yield return null;
        yield return Waiting.While(() => hand.Held is not null, atMost: Patience);
        hand.Fingers.Grip = 1;
        yield return Waiting.While(() => hand.Held is null, atMost: Patience);
        hand.Fingers.Grip = hand.Held is null ? 0 : 1;
    }
}
