/*
 * Shows one skill's state in the tree and answers whether its next tier can be learnt. The tree
 * view first calls AssignPlayerSkillInstance, then SetupCell, then ReloadIsLearned on all cells,
 * and only then ReloadCell. That order matters because a cell reads the IsLearned flag of its
 * prerequisite and of the cells its lines lead to. FindRefusal holds the full rule for learning,
 * while the colours and the lock follow ShouldUnlockSkill, which leaves skill points out.
 */
namespace Verdane.Game.UI;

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

    /// <summary>
    /// Null until AssignPlayerSkillInstance runs, and nearly everything else here reads it.
    /// </summary>
    public PlayerSkillController PlayerSkill { get; private set; } = null!;

    public bool IsLearned { get; private set; }

    public bool IsMastered => PlayerSkill.Tier >= PlayerSkill.maxTier;

    public string Description => LocalizationController.Text(skillDescriptionLocalizationKey);

    public void AssignPlayerSkillInstance() => PlayerSkill =
        PlayerSkillsManager.Instance[skillType] ?? throw new InvalidOperationException($"This game mode has no skill {skillType}.");

    public void SetupCell() => OutlineManager.ChooseRing(this, listOfCircles);

    /// <summary>
    /// A stored copy, not a live value: after a tier is learnt it stays old until this is called
    /// again.
    /// </summary>
    public void ReloadIsLearned() => IsLearned = PlayerSkill.Tier > 0;

    /// <summary>
    /// Without a prerequisite the left side is null, and null != false is true, so the cell passes.
    /// Only a prerequisite that exists and is unlearned blocks it. The requirements are those of
    /// the next tier: at tier 1, tier 2 is checked.
    /// </summary>
    public bool ShouldUnlockSkill() => neededSkillToUnlock?.IsLearned != false && PlayerSkill.CheckRequirements(PlayerSkill.Tier + 1);

    public bool CanLearnNextTier() => FindRefusal() is null;

    /// <summary>The text key of what stands in the way of the next tier, if anything does.</summary>
    public string? FindRefusal() =>
        IsMastered ? "Skills_Mastered"
        : neededSkillToUnlock is { IsLearned: false } ? "Skills_NeedsEarlier"
        : !ShouldUnlockSkill() ? "Skills_NotYet"
        : PlayerSaveController.CurrentPlayerSave.Skills.AvailablePoints < 1 ? "Skills_NoPoints"
        : null;

    public void ReloadCell()
    {
        ReloadLines();
        ReloadOutlines();
        ChangeSkillIconColor();
        ChangeLockIconActivity();
    }

    public void ChangeSelectionMarkerEnabled(bool enable) => selectionMarkerIcon.SetActive(enable);

    public void OnTap(UiPointer pointer)
    {
        ButtonSoundController.Current?.PlayClickSound(clickSoundType);
        OnClick?.Invoke(this);
    }

    /// <summary>
    /// One learned target is enough for the active colour, and one unlockable target for the middle
    /// one. The colours are assigned on every call because the line has none before that.
    /// </summary>
    private static void Paint(LineRendererCreator line, params List<SkillCell> targets)
    {
        line.AssignLineColors();
        line.SetLineRendererColor(targets.Exists(cell => cell.IsLearned), targets.Exists(cell => cell.ShouldUnlockSkill()));
    }

    private void ReloadLines()
    {
        foreach (var (lines, target) in linesWithCorrespondingCells)
            lines.ForEach(line => Paint(line, target));

        // The shared piece leads to all the targets, so it is painted from all of them together:
        // it lights up as soon as any one is learned.
        if (sharedLineFragment is not null)
            Paint(sharedLineFragment, linesWithCorrespondingCells.ConvertAll(link => link.TargetSkillCell));
    }

    private void ReloadOutlines() => listOfCircles.ForEach(ring => ring.SetOutlineColor(ShouldUnlockSkill(), PlayerSkill.Tier));

    private void ChangeSkillIconColor() =>
        skillIcon.Color = IsLearned ? colorPalette.White : ShouldUnlockSkill() ? colorPalette.GrayLighter : colorPalette.Gray;

    /// <summary>
    /// A learned skill never shows the lock, even if its next tier is out of reach. An unlearned
    /// one that lacks only skill points shows none either.
    /// </summary>
    private void ChangeLockIconActivity() => lockIcon.SetActive(!ShouldUnlockSkill() && !IsLearned);

    /// <summary>The lines that lead to another cell.</summary>
    public sealed record LineColorChanger(List<LineRendererCreator> ListOfLines, SkillCell TargetSkillCell);
}
