/*
 * Derives id, rarity and the paid item from one piece, which the cycle number selects from the
 * list. Setup chooses the turn and refreshes the stars and icon; GiveReward then pays through
 * GiveCustomReward and announces it.
 */
namespace Verdane.Game.Quests;

/// <summary>Gives pieces of one of several items, which take turns, even into a full backpack.</summary>
public sealed class ItemPieceGiver : RewardGiver
{
    internal List<Item> items = [];
    internal int cycle;

    public override int Id => Piece?.Id ?? 0;
    public override RarityType Rarity => Piece?.Rarity ?? RarityType.Common;

    /// <summary>
    /// Wraps around: with 3 items, cycle 4 selects index 1. An empty list has no piece.
    /// </summary>
    private Item? Piece => items.Count > 0 ? items[cycle % items.Count] : null;

    public override void GiveCustomReward(int customAmount)
    {
        if (Piece is { } piece)
            BackpackController.Instance.AddItem(piece, customAmount, RewardModifiers.IgnoreLimit);
    }

    public override void GiveReward(RewardSource source, RewardModifiers rewardModifiers)
    {
        base.GiveReward(source, rewardModifiers);
        Announce(source);
    }

    public override void Setup(int cycle)
    {
        // Must be set first, since Rarity and the icon below depend on it.
        this.cycle = cycle;
        starsNum = (int)Rarity + 1;
        Icon = Piece?.GetIcon();
    }

    public override string GetDescription() => $"x{Amount}";

    public override void CopyValues(RewardGiver other)
    {
        base.CopyValues(other);
        // A new list, so later changes to one giver's items leave the other's alone.
        if (other is ItemPieceGiver pieces)
            items = [.. pieces.items];
    }
}
