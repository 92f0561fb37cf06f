namespace Verdane.Game.Appearance;

/// <summary>The outfit catalogue of each body.</summary>
public sealed class OutfitsListForModelsController : DataAsset
{
    internal List<OutfitListForModel> outfitListForModels = [];

    /// <summary>A slot that has no character yet gets the first catalogue.</summary>
    public OutfitsList GetOutfitList(PlayerModelType modelType) =>
        (outfitListForModels.Find(entry => entry.PlayerModelType == modelType) ?? outfitListForModels[0]).OutfitsList;

    public OutfitsList GetCurrentOutfitList() => GetOutfitList(UserSaveManager.CurrentPlayerSaveSlot.ModelType);

    /// <summary>What the current save wears in a slot, not counting the default it falls back to.</summary>
    public Outfit? GetEquipped(OutfitType type) =>
        GetCurrentOutfitList().GetOutfitsByType(type).Find(outfit => UserSaveManager.CurrentPlayerSaveSlot.IsOutfitEquipped(outfit.Id));

    public Outfit? GetEquipedBackpack() => GetEquipped(OutfitType.back);

    public sealed record OutfitListForModel(PlayerModelType PlayerModelType, OutfitsList OutfitsList);
}
