namespace Verdane.Game.Save;

/// <summary>The total spent on one kind of thing.</summary>
public sealed class SpendingSave
{
    [Stored("spendingType")] public SpendingType SpendingType { get; init; }
    [Stored("amount")] public int Amount { get; set; }
}
