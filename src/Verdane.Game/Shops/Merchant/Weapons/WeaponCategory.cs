namespace Verdane.Game.Shops;

/// <summary>A tab of the merchant's weapon window.</summary>
public sealed class WeaponCategory : CategoryData
{
    internal bool onlyOwned;

    /// <summary>The first decides which equipped weapon the tab opens on.</summary>
    internal List<WeaponTypes> categoryTypes = [];
}
