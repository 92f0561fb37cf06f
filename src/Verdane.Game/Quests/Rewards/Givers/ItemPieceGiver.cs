namespace Verdane.Game.Quests;

/// <summary>Gives pieces of one of several items, which take turns.</summary>
public sealed class ItemPieceGiver : RewardGiver
{
    internal List<Item> items = [];
    internal int cycle;

    public override int Id => Piece?.Id ?? 0;
    public override RarityType Rarity => Piece?.Rarity ?? RarityType.Common;

    private Item? Piece => items.Count > 0 ? items[cycle % items.Count] : null;

    public override void GiveCustomReward(int customAmount) => AddPieces(customAmount);

    public override void GiveReward(RewardSource source, RewardModifiers rewardModifiers)
    {
        var promised = Amount;
        var added = AddPieces(promised);
        if (added == 0)
            return;

        // The announcement reads the amount, and must name only what the backpack took.
        Amount = added;
        Announce(source);
        Amount = promised;
    }

    public override void Setup(int cycle)
    {
        this.cycle = cycle;
        starsNum = (int)Rarity + 1;
        Icon = Piece?.GetIcon();
    }

    public override string GetDescription() => $"x{Amount}";

    public override void CopyValues(RewardGiver other)
    {
        base.CopyValues(other);
        if (other is ItemPieceGiver pieces)
            items = [.. pieces.items];
    }

    private int AddPieces(int count)
    {
        var added = 0;
        while (added < count && Piece is { } piece && BackpackController.Instance.AddItem(piece))
            added++;

        return added;
    }
}
