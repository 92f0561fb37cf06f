namespace Verdane.Game.Quests;

/// <summary>The menu's page of tutorials to read again.</summary>
public sealed class GuideView : MenuViewBase
{
    public override MenuViewType Type => MenuViewType.Guide;
}
