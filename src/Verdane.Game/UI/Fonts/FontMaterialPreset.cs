namespace Verdane.Game.UI;

/// <summary>A look of text that is still to be loaded, and the ids it serves.</summary>
public sealed record FontMaterialPreset(List<FontMaterialId> SupportedIds, AssetReference<TextLook> MaterialReference);
