namespace Verdane.Game.UI;

/// <summary>Stands in the menu for the skills view of the character's game mode.</summary>
public sealed class SkillsViewChooser : MenuViewBase
{
    [Wired] internal GameModeDependant<SkillsView> skillsView;

    public override MenuViewType Type => MenuViewType.Skills;

    public override void Setup() => skillsView.CharacterValue.Setup();

    public override void ShowView(IMenuViewData? data)
    {
        skillsView.CharacterValue.Object.SetActive(true);
        skillsView.CharacterValue.ShowView(data);
    }
}
