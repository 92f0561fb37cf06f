namespace Verdane.Game.UI;

/// <summary>One skill tree: it connects its cells to the description panel that the trees share.</summary>
public sealed class SkillCategoryView : Component
{
    internal List<SkillCell> skillCells = [];
    [Wired] internal SkillCell defaultSkillCell;
    [Wired] internal SkillDescriptionView skillDescription;

    private SkillCell? lastSelectedCell;
    private CharacterSubscription? character;

    public void SetupPlayerSkillsInstances() => skillCells.ForEach(cell => cell.AssignPlayerSkillInstance());

    public void SetupView()
    {
        foreach (var cell in skillCells)
        {
            cell.OnClick += ShowSelectedItem;
            cell.SetupCell();
        }

        // A cell's look depends on its neighbours, so all states are fresh before any is drawn.
        skillDescription.OnLearnSkill += ReloadIsLearnedStates;
        skillDescription.OnLearnSkill += ReloadCells;
        skillDescription.AssignColorsVariables();
        ReloadIsLearnedStates();
        ReloadCells();
    }

    public void ShowSelectedItem(SkillCell skillCell)
    {
        skillDescription.ShowSkillDescription(skillCell);
        lastSelectedCell?.ChangeSelectionMarkerEnabled(false);
        skillCell.ChangeSelectionMarkerEnabled(true);
        lastSelectedCell = skillCell;
    }

    public void ReloadIsLearnedStates() => skillCells.ForEach(cell => cell.ReloadIsLearned());

    public void ReloadCells() => skillCells.ForEach(cell => cell.ReloadCell());

    public void UnsubscribeMethods()
    {
        skillCells.ForEach(cell => cell.OnClick -= ShowSelectedItem);
        skillDescription.OnLearnSkill -= ReloadIsLearnedStates;
        skillDescription.OnLearnSkill -= ReloadCells;
    }

    protected override void OnEnable()
    {
        // The character may have changed since the tree was last open.
        SetupPlayerSkillsInstances();
        SetupView();
        ShowSelectedItem(FindOpening());

        // A quest can end, and bring a level, while the tree is open.
        character = new CharacterSubscription(
            save => save.Skills.OnSkillPointsGain += OfferGain, save => save.Skills.OnSkillPointsGain -= OfferGain);
    }

    protected override void OnDisable()
    {
        character?.Dispose();
        UnsubscribeMethods();
    }

    private void OfferGain(int amount)
    {
        ReloadCells();
        skillDescription.ReloadSkillView();
    }

    /// <summary>The cell that was last selected, unless it is mastered and a point could be spent on another.</summary>
    private SkillCell FindOpening()
    {
        var last = lastSelectedCell ?? defaultSkillCell;
        return last.IsMastered ? skillCells.Find(cell => cell.CanLearnNextTier()) ?? last : last;
    }
}
