namespace Verdane.Game.Player;

/// <summary>How often the merchant restocks, and how much.</summary>
public sealed class MerchantBalanceData
{
    internal float merchantRefreshCooldown;
    internal MinMax<int> totalNumberOfItems;
    internal MinMax<int> maxNumberOfUniqueItems;
}
