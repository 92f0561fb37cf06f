/*
 * Gives screens one shared access point to the display data, and stays alive across scene loads.
 * Its lookups search the lists anew on each call, and they differ in what they return when nothing
 * matches.
 */
namespace Verdane.Game.UI;

/// <summary>Keeps <see cref="UIPredefinedData"/> within every screen's reach.</summary>
public sealed class UIPredefinedDataController : SceneSingleton<UIPredefinedDataController>, IAutoFindSingleton
{
    [Wired] internal UIPredefinedData uiData;

    /// <summary>Held here so that it is loaded before anyone looks it up.</summary>
    [Wired] internal GlobalLocalizationConverter keys;

    protected override bool DontDestroySingletonOnLoad => true;

    public (Color Color, FontMaterialId Material) GetNeedPredefinedColor(PlayerStatType stat, float value) =>
        uiData.GetNeedColor(stat, value);

    /// <summary>
    /// RarityData is a struct, so a missing rarity gives its default value with a null key, not
    /// null.
    /// </summary>
    public RarityData GetRarityData(RarityType rarity) => uiData.rarityData.Find(data => data.type == rarity);

    /// <summary>
    /// A class here, so a missing mode gives null.
    /// </summary>
    public GameModeData? GetGameModeDataByType(GameModeType type) => uiData.gameModes.Find(mode => mode.type == type);

    public (string Name, string Description) GetSkillNameWithDescription(PlayerSkillType skill)
    {
        var data = uiData.skillsData.Find(entry => entry.PlayerSkillType == skill);
        // An unknown skill does not fail here: both keys become null and are passed on to the text
        // lookup.
        var (name, description) = (data?.SkillNameLocalizationKey, data?.SkillDescriptionLocalizationKey);
        return (LocalizationController.Text(name), LocalizationController.Text(description));
    }
}
