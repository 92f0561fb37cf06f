namespace Verdane.Game.UI;

/// <summary>A role that a typeface plays, such as body text or headings. Roles are told apart by identity.</summary>
public sealed class FontId : DataAsset;
