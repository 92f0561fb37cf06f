/*
 * Stores the display tables for skills, rarities, game modes and needs. For needs it also decides
 * whether a value is dangerous, and GetNeedColor turns that decision into a colour and material.
 */
namespace Verdane.Game.UI;

/// <summary>How skills, rarities, game modes and needs are shown.</summary>
public sealed class UIPredefinedData : DataAsset
{
    internal List<SkillData> skillsData = [];
    internal List<RarityData> rarityData = [];
    internal List<PlayerNeedDanger> needsDangerValue = [];
    internal List<GameModeData> gameModes = [];

    public bool IsNeedInDangerLevel(PlayerStatType stat, float value)
    {
        var danger = DangerOf(stat);
        if (!Enum.IsDefined(danger.changeType))
            Log.Error("Value change type was not defined in UIPredefinedData");
        // Both comparisons are strict. With a dangerValue of 20, a decreasing need is in danger at
        // 19 but not at 20, and an increasing one at 21. A type that is neither gives false.
        return danger.changeType == ValueChangeType.Decreasing
            ? value < danger.dangerValue
            : danger.changeType == ValueChangeType.Increasing && value > danger.dangerValue;
    }

    public (Color Color, FontMaterialId Material) GetNeedColor(PlayerStatType stat, float value)
    {
        var danger = DangerOf(stat);
        return IsNeedInDangerLevel(stat, value) ? (danger.dangerColor, danger.dangerMaterial) : (danger.normalColor, danger.normalMaterial);
    }

    /// <summary>
    /// A need without an entry throws, so each stat that is asked about must be configured.
    /// </summary>
    private PlayerNeedDanger DangerOf(PlayerStatType stat) =>
        needsDangerValue.FindBy(static danger => danger.statType, stat)
        ?? throw new ArgumentException($"{AssetName} has no danger level for {stat}.", nameof(stat));
}
