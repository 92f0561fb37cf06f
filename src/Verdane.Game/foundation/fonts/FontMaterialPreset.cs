/*
 * Links font material ids to a reference to the look they share.
 */
namespace Verdane.Game.Foundation;

public sealed record FontMaterialPreset(List<FontMaterialId> SupportedIds, AssetReference<TextLook> MaterialReference);
