/*
 * Defines the named islanders, the camp workers and the raiders as costumes turned into figures. A
 * costume joins a physique, skin and hair colours, a list of garments and usually a face. Dress
 * takes the skeleton from the costume's physique and passes a delegate that builds the garments,
 * mottles the colours and reshapes the mesh to the same physique, so mesh and bones agree. The
 * fields depend on one another through their order, as static initializers run from top to bottom.
 */
namespace Verdane.Content.Models;

/// <summary>The islanders, each a single mesh.</summary>
public static class People
{
    /// <summary>
    /// Iris colours for the faces below. They must stay above the figures: a figure initialized
    /// earlier would read a colour that had not been set yet and keep the default value.
    /// </summary>
    private static readonly Color Blue = Color.Hex(0x4E7FA6);
    private static readonly Color Grey = Color.Hex(0x75828A);
    private static readonly Color Green = Color.Hex(0x5A8052);
    private static readonly Color Hazel = Color.Hex(0x80693A);
    private static readonly Color Brown = Color.Hex(0x6B4328);
    private static readonly Color Dark = Color.Hex(0x3F281C);

    /// <summary>
    /// The with expression copies the standard female face and changes just the listed features.
    /// The layers fit by lift: the scarf's 0.037 clears the jacket's lapels at 0.032, and the
    /// boots' 0.026 encloses the jeans.
    /// </summary>
    public static readonly Figure Riley = Dress("Riley", new(Physique.Female, Palette.Skin, HairShade.Ginger,
        Hairstyles.Ponytail, Tops.FieldJacket, Overwear.Scarf, Trousers.Jeans, Shoes.CombatBoots, Gloves.Fingerless)
    {
        Face = Face.Female with { Iris = Green, HasFreckles = true, Smile = 0.6f },
    });

    /// <summary>
    /// Spectacles hide no hair, so the bun can be worn with them. The white given to the coat also
    /// tints its belt, collar and buttons, because those are tones of the garment's colour.
    /// </summary>
    public static readonly Figure Camila = Dress("Camila", new(Physique.Female, Palette.SkinTan, HairShade.Black,
        Hairstyles.Bun, Headwear.Spectacles, Tops.LongCoat.In(Palette.White), Trousers.Slacks.In(Palette.Teal), Shoes.Loafers,
        Packs.MedicPack)
    {
        Face = Face.Female with { Iris = Brown, BrowArch = 0.006f, MouthWidth = 0.9f },
    });

    /// <summary>
    /// A hat hides the full hair, so no hairstyle is listed; the hair colour is still given for the
    /// under-hat hair that Hat shows. Beard and moustache are separate garments and can be
    /// combined.
    /// </summary>
    public static readonly Figure Jack = Dress("Jack", new(Physiques.Burly, Palette.Skin, HairShade.Auburn,
        Headwear.Beanie.In(Palette.Olive), FacialHair.FullBeard, FacialHair.Moustache, Tops.Flannel, Trousers.Jeans, Shoes.WorkBoots)
    {
        Face = Face.Male with { Iris = Hazel, BrowThickness = 0.016f, NoseLength = 1.1f, NoseWidth = 1.25f, Age = 0.3f },
    });

    /// <summary>
    /// Index 2 of SkinTones is 0xD19A6C. The apron's green carries over to its straps and
    /// waistband, which are darker tones of the same colour.
    /// </summary>
    public static readonly Figure Antonio = Dress("Antonio", new(Physiques.Stout, Wardrobe.SkinTones[2], HairShade.Black,
        Hairstyles.Receding, FacialHair.Moustache, Tops.WorkShirt.In(Palette.Cream), Overwear.Apron.In(Palette.Green), Trousers.Slacks,
        Shoes.Loafers)
    {
        Face = Face.Male with { Iris = Brown, NoseLength = 1.3f, NoseWidth = 1.2f, Drowsiness = 0.12f, BrowArch = 0.006f, Age = 0.4f },
    });

    /// <summary>
    /// The tank top hides no body region, so shoulders and arms are drawn in the skin tone. The cap
    /// shows its own variant of under-hat hair.
    /// </summary>
    public static readonly Figure Madison = Dress("Madison", new(Physique.Female, Wardrobe.SkinTones[1], HairShade.Blond,
        Headwear.Cap.In(Palette.Blue), Tops.TankTop, Trousers.Cargo.In(Palette.Orange), Shoes.WorkBoots, Gloves.Work)
    {
        Face = Face.Female with { Iris = Blue, EyeHeight = 1.35f, BrowSlant = -0.002f, NoseLength = 0.75f, Smile = 0.6f },
    });

    /// <summary>
    /// The last argument makes the whole figure 0.94 of normal size. Shorts hide the pelvis but not
    /// the legs, so the skin shows from the hem at 0.58 down to the shoes.
    /// </summary>
    public static readonly Figure Max = Dress("Max", new(Physiques.Slight, Wardrobe.SkinTones[4], HairShade.Black,
        Hairstyles.Afro, Tops.Hoodie.In(Palette.Yellow), Trousers.Shorts.In(Palette.Navy), Shoes.Trainers, Packs.RadioPack)
    {
        Face = Face.Male with
        {
            Iris = Brown, EyeHeight = 1.3f, Drowsiness = 0, BrowThickness = 0.01f, BrowArch = 0.006f, NoseLength = 0.75f,
            Smile = 0.7f,
        },
    }, 0.94f);

    /// <summary>
    /// PlainShirt has no place in Wardrobe.All and therefore no number. That does not matter here,
    /// since a costume takes garments directly. The scale of 1.04 makes this figure slightly larger
    /// than the default.
    /// </summary>
    public static readonly Figure Mike = Dress("Mike", new(Physiques.Burly, Palette.SkinDark, HairShade.Black,
        Hairstyles.Buzz, FacialHair.Goatee, FacialHair.Moustache, Tops.PlainShirt.In(Palette.Khaki), Overwear.TacticalVest, Trousers.Combat,
        Shoes.CombatBoots, Gloves.Fingerless)
    {
        Face = Face.Male with
        {
            Iris = Dark, BrowThickness = 0.016f, BrowSlant = -0.004f, NoseWidth = 1.35f, MouthWidth = 1.15f, Smile = -0.3f,
        },
    }, 1.04f);

    /// <summary>
    /// The dark wood colour reaches the bandolier's strap alone: its rounds take red and brass
    /// straight from Palette, whatever the dye.
    /// </summary>
    public static readonly Figure Nathan = Dress("Nathan", new(Physique.Male, Palette.SkinTan, HairShade.Brown,
        Headwear.RangerHat, FacialHair.ShortBeard, Tops.LeatherJacket, Overwear.Bandolier.In(Palette.WoodDark), Trousers.Cargo,
        Shoes.WorkBoots)
    {
        Face = Face.Male with { Iris = Grey, EyeHeight = 0.9f, Drowsiness = 0.2f, NoseLength = 1.15f, BrowSlant = -0.002f, Age = 0.5f },
    });

    /// <summary>
    /// The cassock's skirt ends at 0.45 and the slacks reach down to 0.11, so trousers are still
    /// needed below it. Like PlainShirt, the cassock is absent from Wardrobe.All.
    /// </summary>
    public static readonly Figure FatherJoe = Dress("FatherJoe", new(Physiques.Slight, Wardrobe.SkinTones[1], HairShade.White,
        Hairstyles.Receding, Headwear.Spectacles, Tops.Cassock, Trousers.Slacks, Shoes.Loafers)
    {
        Face = Face.Male with
        {
            Iris = Blue, Drowsiness = 0.12f, BrowSlant = 0.005f, BrowThickness = 0.009f, NoseLength = 1.15f, Lips = 0.7f, Age = 1,
        },
    });

    /// <summary>
    /// Recolouring the trainers changes the uppers but leaves the soles and laces white, as
    /// Trainers passes those colours separately.
    /// </summary>
    public static readonly Figure Stranger = Dress("Stranger", new(Physiques.Slight, Palette.Skin, HairShade.Blond,
        Hairstyles.Tousled, FacialHair.ShortBeard, Tops.Hoodie.In(Palette.Grey), Overwear.BodyWarmer.In(Palette.Rust), Trousers.Track,
        Shoes.Trainers.In(Palette.Slate), Packs.Rucksack)
    {
        Face = Face.Male with { Iris = Grey, Drowsiness = 0.42f, BrowSlant = 0.004f, MouthWidth = 0.85f, Smile = -0.5f },
    });

    /// <summary>
    /// Unlike the trainers, these boots take their sole from a tone of the dye, so boots and soles
    /// both turn green.
    /// </summary>
    public static readonly Figure Christie = Dress("Christie", new(Physique.Female, Palette.SkinDark, HairShade.Black,
        Headwear.CaptainsCap, Tops.WorkShirt.In(Palette.Pink), Overwear.Apron.In(Palette.Denim), Trousers.Jeans,
        Shoes.Wellingtons.In(Palette.Green))
    {
        Face = Face.Female with
        {
            Iris = Dark, EyeHeight = 1.15f, BrowSlant = -0.003f, NoseWidth = 1.15f, Lips = 1.7f, MouthWidth = 1.1f, Smile = 0.3f,
        },
    });

    /// <summary>
    /// The flannel's stripes, cuffs and lapels are tones of the new green, while the strip at its
    /// open front stays white. The straw hat likewise keeps its red band.
    /// </summary>
    public static readonly Figure Bill = Dress("Bill", new(Physiques.Stout, Palette.Skin, HairShade.White,
        Headwear.StrawHat, FacialHair.FullBeard, FacialHair.Horseshoe, Tops.Flannel.In(Palette.Green), Trousers.Jeans,
        Shoes.Wellingtons)
    {
        Face = Face.Male with
        {
            Iris = Blue, EyeHeight = 1, BrowThickness = 0.018f, BrowArch = 0.005f, NoseLength = 1.2f, NoseWidth = 1.5f, Smile = 0.6f,
            Age = 0.9f,
        },
    });

    /// <summary>
    /// Must follow the figures it lists. Placed above them, it would collect nulls, because their
    /// initializers would not have run yet.
    /// </summary>
    public static readonly IReadOnlyList<Figure> Named =
        [Riley, Camila, Jack, Antonio, Madison, Max, Mike, Nathan, FatherJoe, Stranger, Christie, Bill];

    /// <summary>Nameless people who work around the camp.</summary>
    public static readonly IReadOnlyList<Figure> Campers =
    [
        Dress("Builder", new(Physiques.Burly, Palette.SkinTan, HairShade.Brown,
            Headwear.HardHat, Tops.TShirt.In(Palette.Slate), Overwear.SafetyVest, Trousers.Jeans, Shoes.WorkBoots, Gloves.Work)
        {
            Face = Face.Male with { Iris = Brown, NoseLength = 0.9f, NoseWidth = 1.2f, MouthWidth = 1.2f, Smile = 0.4f },
        }),
        Dress("Gardener", new(Physique.Female, Palette.Skin, HairShade.Brown,
            Hairstyles.Bob, Tops.Flannel.In(Palette.Green), Trousers.Cargo, Shoes.Wellingtons.In(Palette.Red))
        {
            Face = Face.Female with { Iris = Green, Drowsiness = 0.1f, NoseLength = 1.05f, Age = 0.4f },
        }),
        Dress("Smith", new(Physiques.Stout, Palette.SkinDark, HairShade.Grey,
            FacialHair.ShortBeard, Tops.TankTop, Overwear.Apron.In(Palette.Leather), Trousers.Slacks, Shoes.WorkBoots, Gloves.Gauntlets)
        {
            Face = Face.Male with
            {
                Iris = Dark, EyeHeight = 0.85f, BrowSlant = -0.003f, BrowThickness = 0.015f, NoseWidth = 1.4f, Age = 0.8f,
            },
        }),
        Dress("Forager", new(Physique.Female, Palette.SkinTan, HairShade.Auburn,
            Hairstyles.Long, Tops.Sweater.In(Palette.Purple), Trousers.Jeans, Shoes.Trainers, Packs.Daypack)
        {
            Face = Face.Female with { Iris = Hazel, HasFreckles = true, NoseLength = 0.8f, MouthWidth = 0.9f },
        }),
    ];

    /// <summary>Living enemies.</summary>
    public static readonly IReadOnlyList<Figure> Raiders =
    [
        Dress("RaiderPunk", new(Physique.Male, Palette.Skin, Palette.Red,
            Hairstyles.Mohawk, FacialHair.ChinPoint, Tops.LeatherJacket.In(Palette.Gunmetal), Overwear.ShoulderPlates.In(Palette.Rust),
            Trousers.Combat.In(Palette.Grey), Shoes.CombatBoots)
        {
            Face = Face.Male with { Iris = Grey, BrowSlant = -0.006f, EyeHeight = 0.85f, NoseLength = 1.15f, Smile = -0.8f },
        }),
        Dress("RaiderBrute", new(Physiques.Burly, Palette.SkinTan, HairShade.Black,
            Headwear.GasMask, Tops.TankTop.In(Palette.Blood), Overwear.Bandolier, Trousers.Cargo.In(Palette.Gunmetal), Shoes.CombatBoots,
            Gloves.Gauntlets)),
        Dress("RaiderScout", new(Physique.Female, Palette.Skin, HairShade.Black,
            Headwear.Bandana.In(Palette.Red), Tops.Hoodie.In(Palette.Blood), Overwear.TacticalVest, Trousers.Slacks, Shoes.CombatBoots)
        {
            Face = Face.Female with { Iris = Green, BrowSlant = -0.006f, BrowThickness = 0.009f, Drowsiness = 0.2f, Smile = -0.6f },
        }),
    ];

    /// <summary>Makes a costume into one skinned mesh on the full skeleton.</summary>
    public static Figure Dress(string name, Costume costume, float scale = 1) =>
        new(name, HumanRig.For(costume.Physique, isAlive: true), m => costume.Physique.Reshape(costume.Build(m).Mottle(0.025f)))
        {
            // Size is stored on the figure and not worked into the mesh or skeleton above. The
            // camp workers and raiders pass no scale and get 1; among the named figures two
            // differ, at 0.94 and 1.04.
            Scale = scale,
        };
}
