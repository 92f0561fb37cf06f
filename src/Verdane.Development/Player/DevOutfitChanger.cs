/*
 * Finds what the local player wears of one outfit type, then equips and saves its neighbour in the
 * list of that type.
 */
namespace Verdane.Development;

/// <summary>Steps the local player through all that can be worn in one place.</summary>
public sealed class DevOutfitChanger : Component
{
    internal OutfitType outfitType;

    public void ChangeOutfitForwards() => ChangeOutfit(1);

    public void ChangeOutfitBackwards() => ChangeOutfit(-1);

    public void ChangeOutfit(int direction)
    {
        if (PlayerIdentity.LocalPlayerInstance?.PlayerModelsController.OutfitEquipper is not { } equipper)
            return;

        var outfits = equipper.OutfitsList.GetOutfitsByType(outfitType);
        if (outfits.Count == 0)
        {
            DevReport.Say($"This body has nothing for its {outfitType}.");
            return;
        }

        var worn = equipper.GetEquippedOutfitId(outfitType);
        var index = outfits.FindIndex(outfit => outfit.Id == worn);
        // Wraps around at both ends. With 5 outfits, forwards from 4 gives 5 % 5 = 0, and
        // backwards from 0 gives 4. If the worn outfit isn't in the list, index is -1: forwards
        // gives 0 and backwards the last one.
        var next = direction < 0 && index < 1 ? outfits.Count - 1 : (index + direction) % outfits.Count;
        equipper.EquipOutfitAndSave(outfits[next].Id, equip: true);
        DevReport.Say($"{outfits[next].GetName()}, {next + 1} of {outfits.Count}.");
    }
}
