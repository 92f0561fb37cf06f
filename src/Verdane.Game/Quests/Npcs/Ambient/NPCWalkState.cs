/*
 * Sends the agent to the picked point on entry. Its condition needs both the parameter and the
 * graph to be out of any action, so that nobody walks off mid-animation.
 */
namespace Verdane.Game.Quests;

/// <summary>A person walks to the next point of interest.</summary>
public sealed class NPCWalkState : NPCState
{
    public override bool IsTransitionConditionMeet => !animatorController.IsAction && animatorController.Action == NPCPOIActions.None;

    public override void OnEnter()
    {
        if (actionController.CurrentlyPickedPOI is { } point)
            agent.SetDestination(point.Transform);
    }

    public override void OnExit() => animatorController.Action = NPCPOIActions.None;
}
