namespace Verdane.Game.Appearance;

/// <summary>The components that make up one body.</summary>
public sealed record ModelReferences(
    CharacterModel CharacterModel,
    OutfitEquipper OutfitEquipper,
    DamageModifierController DamageModifierController,
    CharacterMaterialStyleChanger CharacterMaterialStyle);
