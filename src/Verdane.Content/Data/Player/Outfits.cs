/*
 * Turns the garments of the wardrobe into the outfit lists that the game reads, one for each
 * player model. For builds a wearer's whole list, Describe fills in a single outfit and the small
 * helpers below translate slots, body regions and prices. It all runs once, when Catalogues is
 * initialised.
 */
namespace Verdane.Content.Data;

/// <summary>The wardrobe as the shops sell it.</summary>
public static class Outfits
{
    // Places in the price list's packages.
    private const int Cheap = 0;
    private const int Plain = 1;
    private const int Fine = 2;
    private const int Luxury = 3;
    private const int Premium = 4;

    /// <summary>
    /// Has to stay above Catalogues: static fields are initialised in textual order, and building
    /// the catalogues already reads this list through TierOf.
    /// </summary>
    private static readonly Garment[] Luxuries =
        [Tops.Suit, Tops.LongCoat, Headwear.CaptainsCap, Headwear.GasMask, Packs.RadioPack, Overwear.ShoulderPlates, Gloves.Gauntlets];

    public static readonly OutfitsListForModelsController Catalogues = new()
    {
        outfitListForModels = [new(PlayerModelType.Male, For(Survivor.Male)), new(PlayerModelType.Female, For(Survivor.Female))],
    };

    private static OutfitsList For(Survivor wearer)
    {
        // The order of Wardrobe.All matters, as the first garment of each type lends its icon to
        // the whole type.
        List<Outfit> outfits = [.. Wardrobe.All.Select(garment => Describe(garment, wearer))];
        return new OutfitsList
        {
            AssetName = $"{wearer.Name}Outfits",
            outfits = outfits,
            defaultOutfits =
                [.. Wardrobe.Defaults(wearer.Physique).Select(worn => new OutfitTypeWithId(TypeOf(worn), Wardrobe.IdOf(worn)))],
            OutfitIconByType = outfits.DistinctBy(outfit => outfit.type).ToDictionary(outfit => outfit.type, outfit => outfit.GetIcon()),
        };
    }

    private static Outfit Describe(Garment garment, Survivor wearer)
    {
        var icon = ItemIcons.Of(garment, wearer);
        return new Outfit
        {
            Id = Wardrobe.IdOf(garment),
            outfitNameLocalizationKey = $"Outfit_{garment.Name}",
            type = TypeOf(garment),
            seasonType = garment.IsHalloween ? SeasonEventType.Halloween : SeasonEventType.None,
            enabledBodyParts = PartsOf(garment.Shows),
            disabledBodyParts = PartsOf(garment.Hides),
            tier = TierOf(garment),
            outfitImage = icon,
            outfitIcon = icon,
        };
    }

    /// <summary>
    /// A cast by number, so both enums must keep their slots under the same values.
    /// </summary>
    private static OutfitType TypeOf(Garment garment) => (OutfitType)garment.Slot;

    private static BodyPart? PartsOf(BodyRegion regions) => regions == BodyRegion.None ? null : (BodyPart)regions;

    /// <summary>
    /// The first arm that fits wins. A luxury garment for Halloween is Premium, and a suit without
    /// that flag is Luxury although its slot might say otherwise.
    /// </summary>
    private static int TierOf(Garment garment) => garment switch
    {
        { IsHalloween: true } => Premium,
        _ when Luxuries.Contains(garment) => Luxury,
        { Slot: >= GarmentSlot.Hair } => Cheap,
        { Slot: GarmentSlot.Top or GarmentSlot.Back or GarmentSlot.OnTop } => Fine,
        _ => Plain,
    };
}
