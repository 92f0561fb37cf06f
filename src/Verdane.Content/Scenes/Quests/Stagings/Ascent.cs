/*
 * Puts a counter for the step on each climbing route in the scene and runs it from OnClimbed;
 * Place only positions the mark.
 */
namespace Verdane.Content.Scenes;

/// <summary>Climbing any of the quarry's walls.</summary>
public sealed record Ascent(QuestSite Place) : Staging(Place)
{
    internal override void Link(StagedStep staged)
    {
        foreach (var wall in staged.Scene.FindAll<ClimbingRoute>())
            wall.OnClimbed.Wire(wall.Object.Add(new InteractableQuestController { questStep = staged.Step }).UpdateQuestStep);
    }
}
