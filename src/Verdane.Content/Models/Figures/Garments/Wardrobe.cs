/*
 * Collects the garments, skin tones and hair colours that a survivor can be given. A garment's
 * number is its index in All plus one, so the first shirt is 1, the jeans are 12, and 0 stays
 * unused. IdOf compares names, so a recoloured copy that keeps its name gets the same number. It
 * throws for a name that is absent from the list, such as Tops.PlainShirt or Tops.Cassock.
 * Defaults picks from the same garments and varies just the hairstyle with the physique.
 */
namespace Verdane.Content.Models;

/// <summary>Everything a survivor can wear. Both bodies wear all of it.</summary>
public static class Wardrobe
{
    /// <summary>Saves refer to a garment by its place here (see <see cref="IdOf"/>), so new ones go at the end.</summary>
    public static readonly IReadOnlyList<Garment> All =
    [
        Tops.TShirt, Tops.TankTop, Tops.Flannel, Tops.Hoodie, Tops.LeatherJacket, Tops.FieldJacket, Tops.WorkShirt, Tops.Sweater, Tops.Suit,
        Tops.LongCoat, Tops.SkeletonShirt,
        Trousers.Jeans, Trousers.Cargo, Trousers.Combat, Trousers.Track, Trousers.Slacks, Trousers.Shorts, Trousers.Kilt,
        Shoes.Trainers, Shoes.WorkBoots, Shoes.CombatBoots, Shoes.Wellingtons, Shoes.Loafers,
        Headwear.Cap, Headwear.Beanie, Headwear.RangerHat, Headwear.StrawHat, Headwear.HardHat, Headwear.ArmyHelmet, Headwear.Bandana,
        Headwear.CaptainsCap, Headwear.Spectacles, Headwear.GasMask, Headwear.WitchHat, Headwear.PumpkinHead,
        Packs.Daypack, Packs.Rucksack, Packs.HikingPack, Packs.MedicPack, Packs.RadioPack, Packs.Coffin,
        Overwear.TacticalVest, Overwear.SafetyVest, Overwear.BodyWarmer, Overwear.Bandolier, Overwear.Scarf, Overwear.Apron,
        Overwear.ShoulderPlates, Overwear.Cape,
        Gloves.Fingerless, Gloves.Work, Gloves.Gauntlets,
        Hairstyles.Crop, Hairstyles.Buzz, Hairstyles.Tousled, Hairstyles.Mohawk, Hairstyles.Afro, Hairstyles.Bob, Hairstyles.Long,
        Hairstyles.Ponytail, Hairstyles.Bun, Hairstyles.Receding,
        FacialHair.ShortBeard, FacialHair.FullBeard, FacialHair.Moustache, FacialHair.Horseshoe, FacialHair.Goatee, FacialHair.ChinPoint,
        FacialHair.Sideburns, FacialHair.MuttonChops,
    ];

    /// <summary>
    /// People picks tones by position, using indexes 1, 2 and 4. Inserting or reordering entries
    /// would change the skin of those figures without any compile error.
    /// </summary>
    public static readonly IReadOnlyList<Color> SkinTones =
        [Palette.Skin, Color.Hex(0xF2C9AC), Color.Hex(0xD19A6C), Palette.SkinTan, Color.Hex(0x99643F), Palette.SkinDark];

    /// <summary>
    /// Seven HairShade entries come first, followed by two bright Palette colours at indexes 7 and
    /// 8.
    /// </summary>
    public static readonly IReadOnlyList<Color> HairColors =
    [
        HairShade.Brown, HairShade.Black, HairShade.Blond, HairShade.Ginger, HairShade.Auburn, HairShade.Grey, HairShade.White,
        Palette.Teal, Palette.Pink,
    ];

    /// <summary>A garment's lasting number, counted from 1.</summary>
    public static int IdOf(Garment garment) => All.Index().First(entry => entry.Item.Name == garment.Name).Index + 1;

    /// <summary>What a new survivor wears.</summary>
    public static IReadOnlyList<Garment> Defaults(Physique physique) =>
        [Tops.TShirt, Trousers.Jeans, Shoes.WorkBoots, physique.IsFemale ? Hairstyles.Ponytail : Hairstyles.Crop];
}
