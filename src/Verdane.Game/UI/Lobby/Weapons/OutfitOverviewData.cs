namespace Verdane.Game.UI;

/// <summary>Opens the outfits at a type.</summary>
public sealed record OutfitOverviewData(OutfitType OutfitType) : IMenuViewData;
