namespace Verdane.Game.UI;

/// <summary>A role that a text's look plays, such as a rarity's or a warning's. Roles are told apart by identity.</summary>
public sealed class FontMaterialId : DataAsset;
