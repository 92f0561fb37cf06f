namespace Verdane.Game.Quests;

/// <summary>A step whose title shows, in place of "{0}", the control that is bound to an action.</summary>
public sealed class StoryQuestStepWithControlsKey : StoryQuestStep
{
    internal ButtonContext context;

    public override string Title => ControlsIconKeyFormatter.Instance.Format(base.Title, context);
}
