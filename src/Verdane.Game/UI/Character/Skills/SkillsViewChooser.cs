namespace Verdane.Game.UI;

/// <summary>Stands in the menu for the skills view of the room's game mode.</summary>
public sealed class SkillsViewChooser : MenuViewBase
{
    [Wired] internal GameModeDependant<SkillsView> skillsView;

    public override MenuViewType Type => MenuViewType.Skills;

    public override void Setup() => skillsView.Value.Setup();

    public override void ShowView(IMenuViewData? data)
    {
        skillsView.Value.Object.SetActive(true);
        skillsView.Value.ShowView(data);
    }
}
