namespace Verdane.Game.Appearance;

/// <summary>Something to wear: an entry of a body's catalogue.</summary>
public sealed class Outfit : IListItemDisplayable, IEquatable<Outfit>
{
    internal string outfitNameLocalizationKey = "";
    internal OutfitType type;
    internal SeasonEventType seasonType;

    /// <summary>Shown while the outfit is worn.</summary>
    internal BodyPart? enabledBodyParts;

    /// <summary>Hidden while the outfit is worn.</summary>
    internal BodyPart? disabledBodyParts;

    /// <summary>Which of the price list's packages it costs.</summary>
    internal int tier;
    [Wired] internal Sprite outfitImage;
    [Wired] internal Sprite outfitIcon;

    /// <summary>Unique within the catalogue, and what saves and other players know the outfit by.</summary>
    public int Id { get; init; }

    public RarityType Rarity => RarityType.Common;

    public string GetName() => LocalizationController.Text(outfitNameLocalizationKey);

    public string GetDescription() => "";

    public Sprite GetImage() => outfitImage;

    public Sprite GetIcon() => outfitIcon;

    public int CompareTo(IListItemDisplayable? other) => IListItemDisplayable.Compare(this, other);

    public bool Equals(Outfit? other) => other?.Id == Id;

    public override bool Equals(object? obj) => Equals(obj as Outfit);

    public override int GetHashCode() => Id;
}
