/*
 * Answers, for an outfit or weapon type, which text key, menu camera and icon stand for it. The
 * methods are plain lookups without state, and the outfit shapes that they return are drawn once,
 * when the class is initialised. OutfitScreens builds its categories and tabs from them, and
 * SlotWheel takes its weapon icons here.
 */
namespace Verdane.Content.Screens;

/// <summary>How the shops name, mark and frame each kind of outfit and weapon.</summary>
internal static class OutfitLook
{
    private static readonly Sprite Trousers = Icons.Draw(fill: "M6 2H18L19.5 22H14L12 9.5L10 22H4.5Z");
    private static readonly Sprite Boot = Icons.Draw(fill: "M5 3H13V11L20 14.5Q22 15.5 22 18V21H4V15Z");
    private static readonly Sprite Hair = Icons.Draw(fill: "M3 19Q1 3 12 3Q23 3 21 19L18 12Q12 12 9 8Q8 11 6 12Z");
    private static readonly Sprite Beard = Icons.Draw(fill: "M3 4L7 10Q12 7 17 10L21 4Q22 18 12 23Q2 18 3 4Z", cut: "M9.5 13H14.5");
    private static readonly Sprite Moustache = Icons.Draw(fill: "M12 10Q8 6 5 11Q3 13 1 11Q2 18 12 14Q22 18 23 11Q21 13 19 11Q16 6 12 10Z");
    private static readonly Sprite Goatee = Icons.Draw(fill: "M5 9Q12 2 19 9Q19 17 12 22Q5 17 5 9Z", cut: "M9 10.5H15");
    private static readonly Sprite Sideburns = Icons.Draw(fill: "M3 3H7V12L10 18Q3 18 3 12ZM21 3H17V12L14 18Q21 18 21 12Z");

    /// <summary>
    /// The key contains the enum member's name, so hair gives "OutfitType_hair". Renaming a member
    /// changes the key that is looked up.
    /// </summary>
    public static string KeyOf(OutfitType type) => $"OutfitType_{type}";

    /// <summary>
    /// The comparison goes by enum value: a type numbered at or above hair gets the face camera, so
    /// the position of a new member in the enum decides its view.
    /// </summary>
    public static MenuModelCamMode CameraFor(OutfitType type) => type switch
    {
        OutfitType.back => MenuModelCamMode.Back,
        OutfitType.head or >= OutfitType.hair => MenuModelCamMode.Face,
        _ => MenuModelCamMode.Normal,
    };

    /// <summary>
    /// Sideburns are the fallback, so a type without an arm of its own shows them instead of
    /// throwing.
    /// </summary>
    public static Sprite IconOf(OutfitType type) => type switch
    {
        OutfitType.head => Icons.Helmet,
        OutfitType.top => Icons.Shirt,
        OutfitType.back => Icons.Backpack,
        OutfitType.trousers => Trousers,
        OutfitType.shoes => Boot,
        OutfitType.onTop => Icons.Shield,
        OutfitType.gloves => Icons.Hand,
        OutfitType.hair => Hair,
        OutfitType.beard => Beard,
        OutfitType.moustache => Moustache,
        OutfitType.goatee => Goatee,
        _ => Sideburns,
    };

    /// <summary>
    /// A weapon type without an arm of its own gets the crosshair.
    /// </summary>
    public static Sprite IconOf(WeaponTypes type) => type switch
    {
        WeaponTypes.Melee => Icons.Knife,
        WeaponTypes.Pistol => Icons.Pistol,
        WeaponTypes.Shotgun => Icons.Shotgun,
        WeaponTypes.Rifle => Icons.Rifle,
        WeaponTypes.Bow => Icons.Bow,
        _ => Icons.Crosshair,
    };
}
