/*
 * Fills a panel from one remembered skill cell. ShowSkillDescription chooses the cell, and
 * ReloadSkillView redraws the icon, cost, texts, tier rows, learn button and outline from it.
 * OnLearn has the manager learn the skill, redraws, and then raises OnLearnSkill.
 * AssignColorsVariables has to run before the first redraw, because the tier texts embed the
 * colour that it copies from the palette.
 */
namespace Verdane.Game.UI;

/// <summary>Describes the selected skill tier by tier, and lets the player learn the next.</summary>
public sealed class SkillDescriptionView : Component
{
    internal List<EffectSkillDescription> skillsDescriptions = [];
    [Wired] internal Label itemName;
    [Wired] internal Image skillIcon;
    [Wired] internal Label skillDescription;
    internal List<OutlineManager> itemOutlines = [];
    internal List<TierRow> tiers = [];
    [Wired] internal Button learnButton;
    [Wired] internal Label refusalText;
    [Wired] internal Label costTextValue;
    internal float inactiveTierAlpha = 0.5f;
    internal string levelRequirementLocalizationKey = "";
    internal string questRequirementLocalizationKey = "";
    [Wired] internal ColorPalette colorPalette;
    [Wired] internal FontMaterialId requirementMetFontMaterialId;
    [Wired] internal FontMaterialId requirementFailedFontMaterialId;

    private SkillCell? currentSkillCell;
    private Color skillPointColor;

    public event Action? OnLearnSkill;

    /// <summary>The arrow skill adds to the one arrow that a recipe gives anyway.</summary>
    public static float GetPropperDisplayValue(float value, PlayerSkillType skill) =>
        skill == PlayerSkillType.CraftingArrows ? value + 1 : value;

    public void AssignColorsVariables() => skillPointColor = colorPalette.Blue;

    public void ShowSkillDescription(SkillCell? cell)
    {
        // A null cell keeps the earlier selection, so a caller can refresh the panel without
        // knowing what is selected. With no earlier selection either, the reload draws nothing.
        currentSkillCell = cell ?? currentSkillCell;
        ReloadSkillView();
    }

    public void ReloadSkillView()
    {
        if (currentSkillCell is not { } cell)
            return;

        skillIcon.Sprite = cell.SkillIcon.Sprite;
        costTextValue.Text = $"{ProjectPredefinedValuesController.Instance.projectSettingsData.skillCost}";
        (itemName.Text, _) = UIPredefinedDataController.Instance.GetSkillNameWithDescription(cell.SkillType);
        skillDescription.Text = cell.Description;
        SetTierDescriptions(cell);
        ChangeHighlightedTier(cell.PlayerSkill.Tier);
        ChangeLearnButtonState(cell);
        SetDescriptionIconOutline(cell);
    }

    public void OnLearn()
    {
        // Comparing with true covers two cases: no cell gives null and a cell that may not advance
        // gives false, and both stop here.
        if (currentSkillCell?.CanLearnNextTier() != true)
            return;

        PlayerSkillsManager.Instance.LearnSkill(currentSkillCell.PlayerSkill);
        // Redrawn before the event is raised, so that listeners run when the panel already shows
        // the result.
        ReloadSkillView();
        OnLearnSkill?.Invoke();
    }

    private void ChangeLearnButtonState(SkillCell cell) => learnButton.Offer(refusalText, cell.FindRefusal());

    private void SetDescriptionIconOutline(SkillCell cell)
    {
        OutlineManager.ChooseRing(cell, itemOutlines);
        itemOutlines.ForEach(ring => ring.SetOutlineColor(cell.ShouldUnlockSkill(), cell.PlayerSkill.Tier));
    }

    private void SetTierDescriptions(SkillCell cell)
    {
        foreach (var (index, row) in tiers.Index())
        {
            // Rows count from 0 and tiers from 1. With a maxTier of 3, rows 0 to 2 are shown as
            // tiers 1 to 3 and a fourth row is hidden.
            var tier = index + 1;
            row.Container.SetActive(tier <= cell.PlayerSkill.maxTier);
            // Hidden rows are skipped, so that values and requirements are not requested for tiers
            // above maxTier.
            if (!row.Container.IsActive)
                continue;

            row.Description.Text = SetTierDescriptionsText(cell, tier);
            SetSkillRequirement(row, cell.PlayerSkill, tier);
        }
    }

    private void ChangeHighlightedTier(int currentTier)
    {
        // At tier 2 the second row is opaque and the others are dimmed. At tier 0 no row matches,
        // so the whole list is dimmed.
        foreach (var (index, row) in tiers.Index())
            row.Description.Alpha = index + 1 == currentTier ? 1 : inactiveTierAlpha;
    }

    private void SetSkillRequirement(TierRow row, PlayerSkillController skill, int tier)
    {
        // Just the last requirement of a tier is shown; a null or empty list hides the label.
        var requirement = skill.GetSkillRequirementsData(tier)?.LastOrDefault();
        row.Requirement.Object.SetActive(requirement is not null);
        if (requirement is null)
            return;

        // A quest condition names the quest by its title. Any other condition gives the level text
        // with the value appended directly, or with nothing appended when there is no additional
        // data.
        row.Requirement.Text = requirement.Condition is CompletedQuestCondition taught
            ? LocalizationController.Text(questRequirementLocalizationKey, taught.RequiredQuest.Title)
            : $"{LocalizationController.Text(levelRequirementLocalizationKey)}{requirement.AdditionalSkillData?.GetValue()}";
        // The look depends on the check of the tier as a whole, not on the single requirement
        // shown above.
        row.RequirementFont.MaterialId = skill.CheckRequirements(tier) ? requirementMetFontMaterialId : requirementFailedFontMaterialId;
    }

    private string SetTierDescriptionsText(SkillCell cell, int tier)
    {
        var skill = cell.PlayerSkill;
        // Types and values are paired by position, so both lists must have the same order; surplus
        // entries of the longer one are dropped. Zeros are filtered out before the arrow bonus is
        // added, so an arrow effect of 0 gives no line instead of "1".
        var lines = skill.GetEffectsTypes().Zip(skill.GetSkillEffectValues(tier)).Where(effect => effect.Second != 0).Select(effect =>
        {
            // The sign is dropped, since the text has to say whether the effect raises or lowers
            // something. A percentage of -0.25 is shown as 25, and an arrow value of 2 as 3.
            var shown = MathF.Abs(GetPropperDisplayValue(effect.Second, cell.SkillType)) * (skill.isValuePercentage ? 100 : 1);
            // An effect type without an entry in skillsDescriptions makes First throw.
            var key = skillsDescriptions.First(entry => entry.SkillEffectType == effect.First).EffectDescriptionLocalizationKey;
            var number = shown.ToString("0.##", LocalizationController.Numbers);
            return LocalizationController.Text(key, $"<color=#{skillPointColor.HexRgb}> {number}</color>");
        });
        return string.Join('\n', lines);
    }

    /// <summary>The text for a kind of effect; {0} is where its value goes.</summary>
    public sealed record EffectSkillDescription(PlayerSkillEffectType SkillEffectType, string EffectDescriptionLocalizationKey);

    /// <summary>The texts of one tier.</summary>
    public sealed record TierRow(SceneObject Container, Label Description, Label Requirement, FontController RequirementFont);
}
