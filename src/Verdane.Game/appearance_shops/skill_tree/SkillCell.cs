/*
 * Shows one skill and tells listeners through OnClick when it is tapped. Its state is read live
 * from the skill's controller, so ReloadCell must be called to bring icon, lock, circles and lines
 * up to date. Since lines are painted by the state of their target cells, a newly learned skill
 * calls for a reload of the cells that lead to it as well as its own.
 */
namespace Verdane.Game.AppearanceShops;

/// <summary>A node of the skill tree. Each line that leaves it takes the colour of the cell at its far end.</summary>
public sealed class SkillCell : Component, ITapTarget
{
    internal List<LineColorChanger> linesWithCorrespondingCells = [];
    [Wired] internal Image skillIcon;
    [Wired] internal SceneObject lockIcon;
    [Wired] internal SceneObject selectionMarkerIcon;
    internal PlayerSkillType skillType;
    internal List<OutlineManager> listOfCircles = [];
    internal SkillCell? neededSkillToUnlock;
    internal string skillDescriptionLocalizationKey = "";
    internal LineRendererCreator? sharedLineFragment;
    [Wired] internal ColorPalette colorPalette;
    internal ButtonSoundController.ButtonType clickSoundType = ButtonSoundController.ButtonType.Normal;

    public event Action<SkillCell>? OnClick;

    public Image SkillIcon => skillIcon;

    public PlayerSkillType SkillType => skillType;

    public PlayerSkillController PlayerSkill =>
        PlayerSkillsManager.Instance[skillType] ?? throw new InvalidOperationException($"This game mode has no skill {skillType}.");

    public bool IsLearned => PlayerSkill.Tier > 0;

    public string Description => LocalizationController.Text(skillDescriptionLocalizationKey);

    /// <summary>
    /// Without a needed skill the left side is null, and null != false is true, so such a cell
    /// depends on the requirements of its next tier alone.
    /// </summary>
    public bool ShouldUnlockSkill() => neededSkillToUnlock?.IsLearned != false && PlayerSkill.CheckRequirements(PlayerSkill.Tier + 1);

    /// <summary>
    /// The cap is tested before ShouldUnlockSkill, so at tier 3 of 3 CheckRequirements is not asked
    /// about a tier 4.
    /// </summary>
    public bool CanLearnNextTier() =>
        PlayerSaveController.CurrentPlayerSave.Skills.AvailablePoints >= 1 && PlayerSkill.Tier < PlayerSkill.maxTier && ShouldUnlockSkill();

    public void ReloadCell()
    {
        var isUnlockable = ShouldUnlockSkill();
        ReloadLines();
        OutlineManager.ShowFor(this, listOfCircles);
        skillIcon.Color = IsLearned ? colorPalette.White : isUnlockable ? colorPalette.GrayLighter : colorPalette.Gray;
        // A learned skill shows no lock, even if its next tier is out of reach.
        lockIcon.SetActive(!isUnlockable && !IsLearned);
    }

    public void ChangeSelectionMarkerEnabled(bool enable) => selectionMarkerIcon.SetActive(enable);

    public void OnTap(UiPointer pointer)
    {
        ButtonSoundController.Current?.PlayClickSound(clickSoundType);
        OnClick?.Invoke(this);
    }

    /// <summary>
    /// The flags say whether at least one target is learned and at least one can be unlocked. An
    /// ordinary line has one target, while the shared fragment stands for them all; an empty list
    /// gives false twice.
    /// </summary>
    private static void Paint(LineRendererCreator line, params List<SkillCell> targets)
    {
        line.SetLineRendererColor(targets.Exists(cell => cell.IsLearned), targets.Exists(cell => cell.ShouldUnlockSkill()));
    }

    private void ReloadLines()
    {
        foreach (var (lines, target) in linesWithCorrespondingCells)
            lines.ForEach(line => Paint(line, target));

        if (sharedLineFragment is not null)
            Paint(sharedLineFragment, linesWithCorrespondingCells.ConvertAll(link => link.TargetSkillCell));
    }

    /// <summary>The lines that lead to another cell.</summary>
    public sealed record LineColorChanger(List<LineRendererCreator> ListOfLines, SkillCell TargetSkillCell);
}
