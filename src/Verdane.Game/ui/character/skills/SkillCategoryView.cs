/*
 * Connects a tree's cells to the description panel while enabled, and moves the selection marker
 * between them. Enabling subscribes, reloads the cells and shows a selection; disabling
 * unsubscribes, so a learned skill reloads only enabled trees.
 */
namespace Verdane.Game.UI;

/// <summary>One skill tree: it connects its cells to the description panel that the trees share.</summary>
public sealed class SkillCategoryView : Component
{
    internal List<SkillCell> skillCells = [];
    [Wired] internal SkillCell defaultSkillCell;
    [Wired] internal SkillDescriptionView skillDescription;

    /// <summary>
    /// Kept while disabled, so the tree reopens on the same cell.
    /// </summary>
    private SkillCell? lastSelectedCell;

    public void SetupView()
    {
        skillCells.ForEach(cell => cell.OnClick += ShowSelectedItem);
        skillDescription.OnLearnSkill += ReloadCells;
        ReloadCells();
    }

    public void ShowSelectedItem(SkillCell skillCell)
    {
        skillDescription.ShowSkillDescription(skillCell);
        // The old marker goes off first, so that choosing the selected cell again leaves it
        // marked.
        lastSelectedCell?.ChangeSelectionMarkerEnabled(false);
        skillCell.ChangeSelectionMarkerEnabled(true);
        lastSelectedCell = skillCell;
    }

    public void ReloadCells() => skillCells.ForEach(cell => cell.ReloadCell());

    /// <summary>
    /// Must mirror SetupView, or each reopening would add another handler and one click would run
    /// several times.
    /// </summary>
    public void UnsubscribeMethods()
    {
        skillCells.ForEach(cell => cell.OnClick -= ShowSelectedItem);
        skillDescription.OnLearnSkill -= ReloadCells;
    }

    protected override void OnEnable()
    {
        SetupView();
        ShowSelectedItem(lastSelectedCell ?? defaultSkillCell);
    }

    protected override void OnDisable() => UnsubscribeMethods();
}
