namespace Verdane.Game.UI;

/// <summary>The caption of the button that gives an answer.</summary>
public sealed record ButtonsToLocalizationKey(PopupResult Type, string Key);
