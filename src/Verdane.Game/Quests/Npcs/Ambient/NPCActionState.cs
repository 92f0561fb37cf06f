namespace Verdane.Game.Quests;

/// <summary>A person who has arrived and turned does what the spot is for.</summary>
public sealed class NPCActionState : NPCState
{
    private float remainingTime;

    public override bool IsTransitionConditionMeet => agent.IsRotateReached && actionController.IsActionEnded;

    public override void OnStartStateMachine() => actionController.PickNewRandomAction();

    public override void OnEnter()
    {
        actionController.SetActionEnded(false);
        remainingTime = actionController.CurrentlyPickedPOI?.durationTime ?? 0;
    }

    public override void Tick()
    {
        // Only the state is shared between peers, so here the NPC may still be on its way.
        if (!agent.IsRotateReached)
            return;

        remainingTime -= Time.Delta;
        var action = remainingTime > 0 ? actionController.CurrentlyPickedPOI?.Action?.GetAction() : null;
        animatorController.Action = (NPCPOIActions?)action ?? NPCPOIActions.None;
    }

    public override void OnExit()
    {
        animatorController.Action = NPCPOIActions.None;
        actionController.PickNewRandomAction();
        actionController.SetActionEnded(true);
    }
}
