namespace Verdane.Protocol;

/// <summary>A budget that refills at a steady rate, up to the largest burst it allows.</summary>
public sealed class Allowance(double perSecond, double burst)
{
    private double used;

    public bool IsUntouched => used == 0;

    public double Left => burst - used;

    public bool CanSpend(double amount) => used + amount <= burst;

    public bool TrySpend(double amount)
    {
        if (!CanSpend(amount))
            return false;

        used += amount;
        return true;
    }

    /// <summary>Takes what is spent already, though it may be more than is left.</summary>
    public void Charge(double amount) => used = Math.Min(burst, used + amount);

    public void Refill(TimeSpan elapsed) => used = Math.Max(0, used - perSecond * elapsed.TotalSeconds);
}
