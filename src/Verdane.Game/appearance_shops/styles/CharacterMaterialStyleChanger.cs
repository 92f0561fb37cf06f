/*
 * Restyle does the work: for a category it goes through the body's renderers and gives each
 * material slot that a variant drives an altered copy of its shared material. UpdateTextures and
 * UpdateColors differ in what they change on that copy. sharedMaterials remembers what a restyled
 * slot held at first, which later restyles start from and ResetRenderers puts back. Styles come
 * from a caller or, in OnStart, from the current save slot.
 */
namespace Verdane.Game.AppearanceShops;

/// <summary>Gives a body its skin and hair colours. It swaps in copies, so the shared materials never change.</summary>
public sealed class CharacterMaterialStyleChanger : Component
{
    internal bool shouldLoadLocalDataOnStart = true;
    internal Dictionary<StyleCategory, CharacterMaterialStyleVariants> characterStyleCategoryVariants = [];

    private readonly List<Visual> characterRenderers = [];
    private readonly Dictionary<(Visual Renderer, int Slot), Material> sharedMaterials = [];
    /// <summary>
    /// Set by the first Restyle, even one that matches no material, and not cleared by
    /// ResetRenderers.
    /// </summary>
    private bool wasStyled;

    public void UpdateTexturesAndColorsFromSave(PlayerSaveSlot saveSlot)
    {
        if (!saveSlot.HasExistingCharacter || saveSlot.CharacterCustomizationSaveCount == 0)
            return;

        int Saved(StyleCategory category) => saveSlot.GetCustomizationStyleId(saveSlot.ModelType, category);
        UpdateTextures(StyleCategory.SkinTone, Saved(StyleCategory.SkinTone));
        UpdateColors(StyleCategory.HairColor, Saved(StyleCategory.HairColor));
        UpdateColors(StyleCategory.FacialHairColor, Saved(StyleCategory.FacialHairColor));
    }

    /// <summary>
    /// An unknown style id finds no texture, and the copy keeps that of the shared material.
    /// </summary>
    public void UpdateTextures(StyleCategory category, int styleId) =>
        Restyle(category, (variants, copy) => copy.Texture = variants.FindTexture(styleId) ?? copy.Texture);

    public void UpdateColors(StyleCategory category, int styleId) =>
        Restyle(category, (variants, copy) => copy.Color = variants.FindColor(styleId) ?? copy.Color);

    public void ResetRenderers()
    {
        foreach (var ((renderer, slot), shared) in sharedMaterials)
            renderer.SetMaterial(slot, shared);

        sharedMaterials.Clear();
    }

    protected override void OnStart()
    {
        // A body that is first shown to preview another slot must keep that slot's colours.
        if (shouldLoadLocalDataOnStart && !wasStyled && SaveSlots.Find(SaveSlots.Current) is { } slot)
            UpdateTexturesAndColorsFromSave(slot);
    }

    private void Restyle(StyleCategory category, Action<MaterialStyleVariants, Material> change)
    {
        wasStyled = true;
        if (characterRenderers.Count == 0)
            Object.GetAllInChildren(characterRenderers, includeInactive: true);

        // The category needs an entry in the dictionary, or this lookup throws.
        foreach (var variants in characterStyleCategoryVariants[category].variants)
        {
            foreach (var renderer in characterRenderers)
            {
                for (var slot = 0; slot < renderer.Materials.Count; slot++)
                {
                    // After a first restyle the slot holds a copy, so the remembered material is
                    // used instead: Drives is asked about that one, and changes do not build on an
                    // earlier copy.
                    var shared = sharedMaterials.GetValueOrDefault((renderer, slot)) ?? renderer.MaterialOf(slot);
                    if (!variants.Drives(shared))
                        continue;

                    var copy = shared.Copy();
                    change(variants, copy);
                    sharedMaterials[(renderer, slot)] = shared;
                    renderer.SetMaterial(slot, copy);
                }
            }
        }
    }
}
