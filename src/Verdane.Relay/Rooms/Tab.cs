namespace Verdane.Relay;

/// <summary>
/// What a player has taken of a room. It outlives the visit: whoever comes next from the same address takes it over, so that leaving and
/// returning clears nothing.
/// </summary>
internal sealed class Tab
{
    /// <summary>Several times what the master of a busy room sends.</summary>
    private const int BurdenPerSecond = 256 * 1024;
    private const int LargestBurden = 8 * BurdenPerSecond;

    private readonly Allowance burden = new(BurdenPerSecond, LargestBurden);

    /// <summary>How much of the room's <see cref="ObjectBudget"/> the player's objects use.</summary>
    public int BudgetTaken { get; set; }

    /// <summary>Whether the others have lately received far more from this player than play needs.</summary>
    public bool IsFlooding => !burden.CanSpend(LargestBurden - 2 * BurdenPerSecond);

    public bool IsClear => BudgetTaken == 0 && burden.IsUntouched;

    /// <summary>Counts what each of the others is to receive. False when they cannot be asked to take that much.</summary>
    public bool TryBurden(int bytes) => burden.TrySpend(bytes);

    public void Forgive(TimeSpan elapsed) => burden.Refill(elapsed);
}
