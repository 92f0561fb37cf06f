using Verdane.Engine.Net;

namespace Verdane.Game.Items;

/// <summary>
/// An exchange between the backpack and something that the room shares. If the room never hears of it, because the line is dead or
/// somebody else has taken the thing first, the backpack is given back what left it, and gives back what it got.
/// </summary>
public sealed class RoomExchange
{
    private readonly PlayerCharacterSave character = PlayerSaveController.CurrentPlayerSave;

    /// <summary>What would undo each change, the first one first.</summary>
    private readonly List<Action> reversals = [];

    private RoomExchange() { }

    /// <param name="exchange">Gives the shared thing, or none if there turned out to be nothing to exchange.</param>
    public static void Make(Func<NetId> exchange)
    {
        var made = new RoomExchange();
        BackpackController.Current?.OnItemAdd += made.NoteGain;
        BackpackController.Current?.OnItemRemove += made.NoteLoss;
        var shared = NetId.None;
        try
        {
            shared = exchange();
        }
        finally
        {
            BackpackController.Current?.OnItemAdd -= made.NoteGain;
            BackpackController.Current?.OnItemRemove -= made.NoteLoss;
        }

        if (made.reversals.Count > 0 && !shared.IsNone && RelayNetworkConnection.Runner is { IsSolo: false } runner)
            runner.Confirm(shared, made.Settle);
    }

    private void NoteGain(Item item, int amount, RarityType rarity, RewardModifiers modifiers) =>
        reversals.Add(() => TakeBack(item, rarity, amount));

    private void NoteLoss((ItemSaveData Record, Item Item) owned, int amount) =>
        reversals.Add(() => BackpackController.Instance.PutBack(owned.Record, amount));

    private void Settle(bool isInRoom)
    {
        // Whoever has died in a PVP room meanwhile has lost everything, and plays another character.
        if (!isInRoom && character == PlayerSaveController.CurrentPlayerSave)
        {
            for (var index = reversals.Count - 1; index >= 0; index--)
                reversals[index]();
        }

        AutoSaveController.SaveExchange();
    }

    /// <summary>Takes the latest first, as the player may have had a gun of the same kind before. What is used up by now is gone.</summary>
    private static void TakeBack(Item item, RarityType rarity, int amount)
    {
        while (amount > 0 && PlayerSaveController.GetAllItemsWithId(item.Id).FindLast(owned => owned.Rarity == rarity) is { } record)
        {
            var taken = Math.Min(amount, record.Amount);
            if (!BackpackController.Instance.RemoveItemButKeepUses(record, taken))
                return;
            amount -= taken;
        }
    }
}
