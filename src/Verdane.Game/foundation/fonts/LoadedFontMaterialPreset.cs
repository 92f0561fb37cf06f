/*
 * Holds the look itself, next to the font material ids it supports.
 */
namespace Verdane.Game.Foundation;

public sealed record LoadedFontMaterialPreset(List<FontMaterialId> SupportedMaterialIds, TextLook Material);
