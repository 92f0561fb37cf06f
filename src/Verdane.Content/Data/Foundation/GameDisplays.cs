/*
 * Derives localisation keys from the names of enum members and joins them with icons, colours and
 * font looks for the screens. A new member therefore gets its key by itself but needs a text under
 * that key, and renaming a member changes the key. The tables are built once, when the class
 * initialises, and read GamePalette and GameFonts on the way.
 */
namespace Verdane.Content.Data;

/// <summary>The names, icons and colours by which screens show the game's enumerations.</summary>
internal static class GameDisplays
{
    /// <summary>
    /// UnitType.Bear becomes "UnitName_Bear" and ItemType.Weapon becomes "CategoryName_Weapon". The
    /// key for all categories is written out, as no enum member stands for it.
    /// </summary>
    public static GlobalLocalizationConverter Keys { get; } = new()
    {
        unitTypeWithKeys = KeysOf<UnitType>("Unit"),
        buffTypeWithKeys = KeysOf<BuffType>("Buff"),
        itemTypeWithKeys = KeysOf<ItemType>("Category"),
        AllCategoryKey = "Category_All",
    };

    /// <summary>
    /// Poisoning is the only need that counts as dangerous while rising, from 0.5 up; the others do
    /// so on falling to their threshold. Rarities follow the palette's list, so one added there
    /// appears here as well.
    /// </summary>
    public static UIPredefinedData Ui { get; } = new()
    {
        skillsData = [.. Enum.GetValues<PlayerSkillType>().Select(skill => new SkillData(skill, $"Skill_{skill}", $"Skill_{skill}_Info"))],
        rarityData = GamePalette.Colors.rarityToColor.ConvertAll(entry =>
            new RarityData(entry.Rarity, $"Rarity_{entry.Rarity}", GameFonts.Rarity(entry.Rarity))),
        gameModes = [Mode(GameModeType.Story, Icons.Book), Mode(GameModeType.PVP, Icons.Sword)],
        needsDangerValue =
        [
            Need(PlayerStatType.Health, 0.25f, Theme.Health),
            Need(PlayerStatType.Stamina, 0.2f, Theme.Stamina),
            Need(PlayerStatType.Hunger, 0.25f, Theme.Food),
            Need(PlayerStatType.Thirst, 0.25f, Theme.Water),
            Need(PlayerStatType.Poisoning, 0.5f, Theme.Poison, ValueChangeType.Increasing),
        ],
    };

    public static UIScrollData Scrolling { get; } = new();

    /// <summary>
    /// Maps the regional codes of Spanish to the one Spanish that the game has.
    /// </summary>
    public static LocalizationDialectsSelector Dialects { get; } = new()
    {
        languageWithDialects = [new(Language.Spanish, ["es", "es-ES", "es-MX", "es-AR", "es-CO", "es-CL", "es-US", "es-419"])],
    };

    public static ErrorMessages StartUpErrors { get; } = new()
    {
        errors = [.. Enum.GetValues<ErrorType>().Select(type => new ErrorMessages.Error(type, $"StartUp_{type}"))],
        defaultErrorKey = "StartUp_Failed",
    };

    /// <summary>
    /// Takes in every member that the enum declares, including any that stands for nothing, so that
    /// no value is left without a key.
    /// </summary>
    private static List<GlobalLocalizationConverter.EnumTypeWithKey<T>> KeysOf<T>(string prefix) where T : struct, Enum =>
        [.. Enum.GetValues<T>().Select(value => new GlobalLocalizationConverter.EnumTypeWithKey<T>(value, $"{prefix}Name_{value}"))];

    /// <summary>
    /// GameModeType.PVP gives "Mode_PVP", "Mode_PVP_Long" and "Mode_PVP_Description".
    /// </summary>
    private static GameModeData Mode(GameModeType type, Sprite icon) => new()
    {
        type = type,
        icon = icon,
        shortNameKey = $"Mode_{type}",
        longNameKey = $"Mode_{type}_Long",
        descriptionKey = $"Mode_{type}_Description",
    };

    /// <summary>
    /// Only the normal colour differs from need to need; the danger colour and both materials are
    /// shared, so an alarm looks the same everywhere.
    /// </summary>
    private static PlayerNeedDanger Need(
        PlayerStatType stat, float danger, Color color, ValueChangeType change = ValueChangeType.Decreasing) => new()
    {
        statType = stat,
        dangerValue = danger,
        changeType = change,
        normalColor = color,
        dangerColor = Theme.Danger,
        normalMaterial = GameFonts.Outlined,
        dangerMaterial = GameFonts.Danger,
    };
}
