/*
 * Answers questions about one body's outfits by searching two lists: the outfits themselves and
 * the default id of each slot. Single lookups return the first match, so list order decides
 * between duplicates. A category is the integer value of an OutfitType, which is cast back where a
 * method takes one.
 */
namespace Verdane.Game.Appearance;

/// <summary>Everything that one body can wear.</summary>
public sealed class OutfitsList : DataAsset
{
    internal List<Outfit> outfits = [];

    /// <summary>Slots that are left out have no default.</summary>
    internal List<OutfitTypeWithId> defaultOutfits = [];

    public Dictionary<OutfitType, Sprite> OutfitIconByType { get; set; } = [];

    public static List<int> GetCategories() => [.. Enum.GetValues<OutfitType>().Select(type => (int)type)];

    public Outfit? GetOutfit(int id) => outfits.Find(outfit => outfit.Id == id);

    public int OutfitsCount() => outfits.Count;

    /// <summary>
    /// A slot without an entry gets a new record with id -1, so the result is never null and
    /// GetDefaultOutfitId gives -1.
    /// </summary>
    public OutfitTypeWithId GetDefaultOutfit(OutfitType type) => defaultOutfits.Find(entry => entry.Type == type) ?? new(type);

    public int GetDefaultOutfitId(OutfitType type) => GetDefaultOutfit(type).Id;

    /// <summary>
    /// Null when the slot has no default or when the default's id is missing from the outfits.
    /// </summary>
    public Outfit? GetDefaultOutfitByType(OutfitType type) => outfits.Find(outfit => outfit.type == type && IsOutfitDefault(outfit));

    public List<Outfit> GetOutfitsByType(OutfitType type) => outfits.FindAll(outfit => outfit.type == type);

    public bool IsCategoryEmpty(OutfitType type) => !outfits.Exists(outfit => outfit.type == type);

    /// <summary>
    /// Throws when the slot has no icon in the dictionary.
    /// </summary>
    public Sprite GetIconByCategory(int category) => OutfitIconByType[(OutfitType)category];

    /// <summary>What a shop offers for a slot: all but the defaults.</summary>
    public List<IListItemDisplayable> GetItemsByCategory(int category) =>
        [.. GetOutfitsByType((OutfitType)category).Where(outfit => !IsOutfitDefault(outfit))];

    public bool IsOutfitDefault(Outfit outfit) => IsOutfitDefault(outfit.Id);

    /// <summary>
    /// Compares the id alone, so an id that is the default of one slot counts as a default whatever
    /// slot is being asked about.
    /// </summary>
    public bool IsOutfitDefault(int outfitId) => defaultOutfits.Exists(entry => entry.Id == outfitId);
}
