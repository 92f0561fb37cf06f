/*
 * Checks that outfits put on a player model agree with what its save slots hold. The constructor
 * prepares slots 0 and 1, makes slot 0 current and only then dresses the model from it.
 */
using Verdane.Game.Tests.Saves;

namespace Verdane.Game.Tests.Appearance;

public class OutfitTests : SaveTest
{
    private static readonly int Suit = Wardrobe.IdOf(Tops.Suit);
    private static readonly int Coat = Wardrobe.IdOf(Tops.LongCoat);

    private readonly PlayerModelsController models;

    public OutfitTests()
    {
        UserSaveManager.InitSaveSlot(1, shouldInitCharacter: true);
        // Both slots get the same model type, so one body can wear the outfits of either.
        SaveSlots.Find(0)!.ModelType = SaveSlots.Find(1)!.ModelType = PlayerModelType.Male;

        UserSaveManager.ChangeSaveSlot(0);
        var body = SceneObject.Loose("Body");
        models = PlayerModels.Add(body, isMenuModel: true).Controller;
        body.SetParent(new SceneObject("Stage"));
        models.EnableModelFromSave();
    }

    private OutfitEquipper Equipper => models.OutfitEquipper;

    private int WornTop => Equipper.GetEquippedOutfitId(OutfitType.top);

    [Fact]
    public void WhatIsOnlyTriedOnGoesWhenTheBodyIsDressedFromTheSave()
    {
        Equipper.EquipOutfitAndSave(Suit, true);
        Equipper.EquipOutfitWithoutSave(Coat, true);
        Assert.Equal((Coat, false), (WornTop, Equipper.OutfitsById[Suit].IsActive));

        Equipper.EquipAllOutfitsFromSave();
        Assert.Equal((Suit, false), (WornTop, Equipper.OutfitsById[Coat].IsActive));
    }

    [Fact]
    public void DressingAnotherSlotNeitherBorrowsFromThisOneNorChangesIt()
    {
        Equipper.EquipOutfitAndSave(Suit, true);

        Equipper.EquipAllOutfitsFromSave(1);
        // Nothing was saved as a top in slot 1, so the default appears and not the suit from slot
        // 0.
        Assert.Equal(Equipper.OutfitsList.GetDefaultOutfitId(OutfitType.top), WornTop);

        Equipper.EquipOutfitAndSave(Suit, true, 1);
        // Replaces the suit in slot 1 only, as a slot holds one top. Slot 0 must keep its own.
        Equipper.EquipOutfitAndSave(Coat, true, 1);
        Assert.True(SaveSlots.Find(0)!.IsOutfitEquipped(Suit));
        Assert.False(SaveSlots.Find(1)!.IsOutfitEquipped(Suit));
    }
}
