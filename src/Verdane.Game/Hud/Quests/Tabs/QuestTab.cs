namespace Verdane.Game.Hud;

/// <summary>One tab of the quest panel.</summary>
public abstract class QuestTab : Component
{
    internal QuestTabType questTabType;
    internal SelectableButton? buttonSelectionController;
    internal ScrollView? scrollbar;

    public QuestTabType QuestTabType => questTabType;

    public virtual void Init()
    {
        Initialize();
        scrollbar?.Fraction = 1;
    }

    public void EnableTab(bool shouldEnable)
    {
        buttonSelectionController?.ManualSelect(shouldEnable);
        Object.SetActive(shouldEnable);
    }

    /// <summary>Fills the tab from the character's data.</summary>
    protected abstract void Initialize();
}
