using Verdane.Engine.Net;

namespace Verdane.Game.Items;

/// <summary>
/// An exchange between the backpack and something that the room shares. If the room never hears of it, because the line is dead or
/// somebody else has taken the thing first, the backpack is given back what left it, and gives back what it got.
/// </summary>
public sealed class RoomExchange
{
    /// <summary>What was sold or used up before it could be taken back. If it had been the player's at first, it doesn't come back either.</summary>
    private static readonly Dictionary<(int Id, RarityType Rarity), int> UsedUp = [];

    private readonly PlayerCharacterSave character = PlayerSaveController.CurrentPlayerSave;

    /// <summary>What would undo each change, the first one first.</summary>
    private readonly List<Action> reversals = [];

    private RoomExchange() { }

    private static List<ItemSaveData> Stash => PlayerSaveController.CurrentPlayerSave.PlayerStash.usableItems;

    private static List<ItemSaveData> Safe => UserSaveManager.CurrentPlayerSaveSlot.PlayerPersistentStorage.usableItems;

    /// <param name="exchange">Gives the shared thing, or none if there turned out to be nothing to exchange.</param>
    public static void Make(Func<NetId> exchange)
    {
        UsedUp.Clear();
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

    private void NoteGain(Item item, int amount, RarityType rarity, RewardModifiers modifiers)
    {
        // A quest that it completes may have taken it already.
        var gained = PlayerSaveController.GetAllItemsWithId(item.Id).FindLast(owned => owned.Rarity == rarity)
            ?? new ItemSaveData { Id = item.Id, Rarity = rarity };
        var storedBefore = CountStored(gained);
        reversals.Add(() => TakeBack(gained, amount, storedBefore));
    }

    private void NoteLoss((ItemSaveData Record, Item Item) owned, int amount) => reversals.Add(() => PutBack(owned.Record, amount));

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

    /// <summary>Whether one can go in the other's place. An upgraded gun can't go in a plain one's.</summary>
    private static bool AreAlike(ItemSaveData one, ItemSaveData other) =>
        (one.Id, one.Rarity, one.Rank, one.Lvl) == (other.Id, other.Rarity, other.Rank, other.Lvl);

    /// <summary>What the player has put away of one kind.</summary>
    private static IEnumerable<ItemSaveData> Stored(ItemSaveData kind) => Stash.Concat(Safe).Where(record => AreAlike(record, kind));

    private static int CountStored(ItemSaveData kind) => Stored(kind).Sum(static record => record.Amount);

    private static void PutBack(ItemSaveData record, int amount)
    {
        var kind = (record.Id, record.Rarity);
        var usedUp = UsedUp.GetValueOrDefault(kind);
        UsedUp[kind] = Math.Max(0, usedUp - amount);
        BackpackController.Instance.PutBack(record, amount - usedUp);
    }

    /// <summary>Takes the latest first, as the player may have had a gun of the same kind before. It may have been put away since.</summary>
    private static void TakeBack(ItemSaveData gained, int amount, int storedBefore)
    {
        while (amount > 0 && PlayerSaveController.GetAllItemsWithId(gained.Id).FindLast(one => AreAlike(one, gained)) is { } record)
        {
            var taken = Math.Min(amount, record.Amount);
            if (!BackpackController.Instance.RemoveItemButKeepUses(record, taken))
                break;
            amount -= taken;
        }

        for (; amount > 0 && CountStored(gained) > storedBefore; amount--)
        {
            var latest = Stored(gained).MaxBy(static record => record.Pointer)!;
            if (--latest.Amount < 1 && !Stash.Remove(latest))
                Safe.Remove(latest);
        }

        var kind = (gained.Id, gained.Rarity);
        UsedUp[kind] = UsedUp.GetValueOrDefault(kind) + amount;
    }
}
