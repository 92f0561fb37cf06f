namespace Verdane.Content.Models;

/// <summary>The islanders, each a single mesh.</summary>
public static class People
{
    public static readonly Figure Riley = Dress("Riley", new(Physique.Female, Palette.Skin, HairShade.Ginger,
        Hairstyles.Ponytail, Tops.FieldJacket, Overwear.Scarf, Trousers.Jeans, Shoes.CombatBoots, Gloves.Fingerless));

    public static readonly Figure Camila = Dress("Camila", new(Physique.Female, Palette.SkinTan, HairShade.Black,
        Hairstyles.Bun, Headwear.Spectacles, Tops.LongCoat.In(Palette.White), Trousers.Slacks.In(Palette.Teal), Shoes.Loafers,
        Packs.MedicPack));

    public static readonly Figure Jack = Dress("Jack", new(Physiques.Burly, Palette.Skin, HairShade.Auburn,
        Headwear.Beanie.In(Palette.Olive), FacialHair.FullBeard, FacialHair.Moustache, Tops.Flannel, Trousers.Jeans, Shoes.WorkBoots));

    public static readonly Figure Antonio = Dress("Antonio", new(Physiques.Stout, Wardrobe.SkinTones[2], HairShade.Black,
        Hairstyles.Receding, FacialHair.Moustache, Tops.WorkShirt.In(Palette.Cream), Overwear.Apron.In(Palette.Green), Trousers.Slacks,
        Shoes.Loafers));

    public static readonly Figure Madison = Dress("Madison", new(Physique.Female, Wardrobe.SkinTones[1], HairShade.Blond,
        Headwear.Cap.In(Palette.Blue), Tops.TankTop, Trousers.Cargo.In(Palette.Orange), Shoes.WorkBoots, Gloves.Work));

    public static readonly Figure Max = Dress("Max", new(Physiques.Slight, Wardrobe.SkinTones[4], HairShade.Black,
        Hairstyles.Afro, Tops.Hoodie.In(Palette.Yellow), Trousers.Shorts.In(Palette.Navy), Shoes.Trainers, Packs.RadioPack), 0.94f);

    public static readonly Figure Mike = Dress("Mike", new(Physiques.Burly, Palette.SkinDark, HairShade.Black,
        Hairstyles.Buzz, FacialHair.Goatee, FacialHair.Moustache, Tops.PlainShirt.In(Palette.Khaki), Overwear.TacticalVest, Trousers.Combat,
        Shoes.CombatBoots, Gloves.Fingerless), 1.04f);

    public static readonly Figure Nathan = Dress("Nathan", new(Physique.Male, Palette.SkinTan, HairShade.Brown,
        Headwear.RangerHat, FacialHair.ShortBeard, Tops.LeatherJacket, Overwear.Bandolier.In(Palette.WoodDark), Trousers.Cargo,
        Shoes.WorkBoots));

    public static readonly Figure FatherJoe = Dress("FatherJoe", new(Physiques.Slight, Wardrobe.SkinTones[1], HairShade.White,
        Hairstyles.Receding, Headwear.Spectacles, Tops.Cassock, Trousers.Slacks, Shoes.Loafers));

    public static readonly Figure Stranger = Dress("Stranger", new(Physiques.Slight, Palette.Skin, HairShade.Blond,
        Hairstyles.Tousled, FacialHair.ShortBeard, Tops.Hoodie.In(Palette.Grey), Overwear.BodyWarmer.In(Palette.Rust), Trousers.Track,
        Shoes.Trainers.In(Palette.Slate), Packs.Rucksack));

    public static readonly Figure Christie = Dress("Christie", new(Physique.Female, Palette.SkinDark, HairShade.Black,
        Headwear.CaptainsCap, Tops.WorkShirt.In(Palette.Pink), Overwear.Apron.In(Palette.Denim), Trousers.Jeans,
        Shoes.Wellingtons.In(Palette.Green)));

    public static readonly Figure Bill = Dress("Bill", new(Physiques.Stout, Palette.Skin, HairShade.White,
        Headwear.StrawHat, FacialHair.FullBeard, FacialHair.Horseshoe, Tops.Flannel.In(Palette.Green), Trousers.Jeans,
        Shoes.Wellingtons));

    public static readonly IReadOnlyList<Figure> Named =
        [Riley, Camila, Jack, Antonio, Madison, Max, Mike, Nathan, FatherJoe, Stranger, Christie, Bill];

    /// <summary>Nameless people who work around the camp.</summary>
    public static readonly IReadOnlyList<Figure> Campers =
    [
        Dress("Builder", new(Physiques.Burly, Palette.SkinTan, HairShade.Brown,
            Headwear.HardHat, Tops.TShirt.In(Palette.Slate), Overwear.SafetyVest, Trousers.Jeans, Shoes.WorkBoots, Gloves.Work)),
        Dress("Gardener", new(Physique.Female, Palette.Skin, HairShade.Brown,
            Hairstyles.Bob, Tops.Flannel.In(Palette.Green), Trousers.Cargo, Shoes.Wellingtons.In(Palette.Red))),
        Dress("Smith", new(Physiques.Stout, Palette.SkinDark, HairShade.Grey,
            FacialHair.ShortBeard, Tops.TankTop, Overwear.Apron.In(Palette.Leather), Trousers.Slacks, Shoes.WorkBoots, Gloves.Gauntlets)),
        Dress("Forager", new(Physique.Female, Palette.SkinTan, HairShade.Auburn,
            Hairstyles.Long, Tops.Sweater.In(Palette.Purple), Trousers.Jeans, Shoes.Trainers, Packs.Daypack)),
    ];

    /// <summary>Living enemies.</summary>
    public static readonly IReadOnlyList<Figure> Raiders =
    [
        Dress("RaiderPunk", new(Physique.Male, Palette.Skin, Palette.Red,
            Hairstyles.Mohawk, FacialHair.ChinPoint, Tops.LeatherJacket.In(Palette.Gunmetal), Overwear.ShoulderPlates.In(Palette.Rust),
            Trousers.Combat.In(Palette.Grey), Shoes.CombatBoots)),
        Dress("RaiderBrute", new(Physiques.Burly, Palette.SkinTan, HairShade.Black,
            Headwear.GasMask, Tops.TankTop.In(Palette.Blood), Overwear.Bandolier, Trousers.Cargo.In(Palette.Gunmetal), Shoes.CombatBoots,
            Gloves.Gauntlets)),
        Dress("RaiderScout", new(Physique.Female, Palette.Skin, HairShade.Black,
            Headwear.Bandana.In(Palette.Red), Tops.Hoodie.In(Palette.Blood), Overwear.TacticalVest, Trousers.Slacks, Shoes.CombatBoots)),
    ];

    /// <summary>Makes a costume into one skinned mesh on the full skeleton.</summary>
    public static Figure Dress(string name, Costume costume, float scale = 1) =>
        new(name, HumanRig.For(costume.Physique, hasFingers: true), m => costume.Physique.Reshape(costume.Build(m).Mottle(0.025f)))
        {
            Scale = scale,
        };
}
