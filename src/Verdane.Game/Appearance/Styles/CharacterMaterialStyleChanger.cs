/*
 * Restyles the material slots of a body by category. An update finds the slots whose shared
 * material a variant drives, copies that material, changes the copy's texture or colour and puts
 * it in the slot. The shared material is remembered for each slot, so later updates start from it
 * again and ResetRenderers can put it back. Styles come from a caller or, on start, from the
 * current save.
 */
namespace Verdane.Game.Appearance;

/// <summary>Gives a body its skin and hair colours. It swaps in copies, so the shared materials never change.</summary>
public sealed class CharacterMaterialStyleChanger : Component
{
    internal bool shouldLoadLocalDataOnStart = true;
    internal List<CharacterStyleCategoryVariants> characterStyleCategoryVariants = [];

    private readonly List<Visual> characterRenderers = [];
    /// <summary>
    /// Has an entry for each slot that was restyled since the last reset. A slot without one still
    /// shows the material it came with, as far as this class is concerned.
    /// </summary>
    private readonly Dictionary<(Visual Renderer, int Slot), Material> sharedMaterials = [];
    /// <summary>
    /// Set by the first restyle and not cleared by ResetRenderers, so any update made before
    /// OnStart keeps the save from being loaded over it.
    /// </summary>
    private bool wasStyled;

    public void UpdateTexturesAndColorsFromSave(PlayerSaveSlot saveSlot)
    {
        // With no character or no saved customization the materials stay as they are, and the body
        // does not count as styled.
        if (!saveSlot.HasExistingCharacter || saveSlot.CharacterCustomizationSaveCount == 0)
            return;

        int Saved(StyleCategory category) => saveSlot.GetCustomizationStyleId(saveSlot.ModelType, category);
        UpdateTextures(StyleCategory.SkinTone, Saved(StyleCategory.SkinTone));
        UpdateColors(StyleCategory.HairColor, Saved(StyleCategory.HairColor));
        UpdateColors(StyleCategory.FacialHairColor, Saved(StyleCategory.FacialHairColor));
    }

    /// <summary>
    /// An id without a texture leaves the copy with the shared material's texture, not with that of
    /// the style shown before.
    /// </summary>
    public void UpdateTextures(StyleCategory category, int styleId) =>
        Restyle(category, (variants, copy) => copy.Texture = variants.FindTexture(styleId) ?? copy.Texture);

    public void UpdateColors(StyleCategory category, int styleId) =>
        Restyle(category, (variants, copy) => copy.Color = variants.FindColor(styleId) ?? copy.Color);

    public void ResetRenderers()
    {
        foreach (var ((renderer, slot), shared) in sharedMaterials)
            renderer.SetMaterial(slot, shared);

        // Once the entries are gone, the next restyle takes whatever the renderer then holds as
        // the shared material.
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
        foreach (var (variants, renderer, slot) in GetVariantsMaterials(category))
        {
            // The shared material must be stored before the copy replaces it. On a second restyle
            // the stored one is found again, so a change from style 2 to style 5 copies the shared
            // material and not the copy made for style 2. Changes to one slot therefore do not add
            // up: the last one wins.
            var shared = sharedMaterials[(renderer, slot)] = SharedMaterialOf(renderer, slot);
            var copy = shared.Copy();
            change(variants, copy);
            renderer.SetMaterial(slot, copy);
        }
    }

    private List<VariantsRenderers> GetVariantsMaterials(StyleCategory category)
    {
        // The renderers must be gathered before the query runs. Its result is a complete list, so
        // Restyle can swap materials while it walks through it.
        UpdateCharacterRenderers();
        return
        [
            .. from renderer in characterRenderers
               from slot in Enumerable.Range(0, renderer.Materials.Count)
               from variants in GetMaterialStyleVariants(category).variants
               where variants.Drives(SharedMaterialOf(renderer, slot))
               select new VariantsRenderers(variants, renderer, slot),
        ];
    }

    /// <summary>
    /// Throws when the category has no entry, so each category passed to an update needs one.
    /// </summary>
    private CharacterMaterialStyleVariants GetMaterialStyleVariants(StyleCategory category) =>
        characterStyleCategoryVariants.First(entry => entry.Category == category).MaterialStyleVariants;

    private void UpdateCharacterRenderers()
    {
        // The search is not repeated once it has found something, so renderers added later are
        // missed. Inactive ones are included so that hidden parts have their colours when they are
        // shown.
        if (characterRenderers.Count == 0)
            Object.GetAllInChildren(characterRenderers, includeInactive: true);
    }

    private Material SharedMaterialOf(Visual renderer, int slot) =>
        sharedMaterials.GetValueOrDefault((renderer, slot)) ?? renderer.MaterialOf(slot);

    /// <summary>A material slot, and the styles that it can take.</summary>
    private sealed record VariantsRenderers(MaterialStyleVariants Variants, Visual Renderer, int MateriaIndex);
}
