namespace Verdane.Game.UI;

/// <summary>Opens the weapon overview at the tab of a weapon type.</summary>
public sealed record WeaponOverviewData(WeaponTypes ItemType) : IMenuViewData;
