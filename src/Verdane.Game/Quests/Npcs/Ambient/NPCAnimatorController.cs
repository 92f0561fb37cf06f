/*
 * Passes movement and action to the animation graph as parameters, and listens for the states the
 * graph enters to learn when an action really starts and ends.
 */
namespace Verdane.Game.Quests;

public sealed class NPCAnimatorController : Component, IMotionDriver
{
    public const string NoActionState = "None";

    public static readonly BoolParameter IsMovingParameter = new("isMoving");
    public static readonly IntParameter ActionParameter = new("Action");

    /// <summary>
    /// States are reported by name hash, so the idle state's name is hashed once for comparison.
    /// </summary>
    private static readonly int NoActionHash = MotionHash.Of(NoActionState);

    [Wired] internal MotionPlayer animator;
    [Wired] internal NPCItemHandler npcItemHandler;

    public IEnumerable<MotionParameter> DrivenParameters => [IsMovingParameter, ActionParameter];

    public bool IsMoving
    {
        get => animator.Get(IsMovingParameter);
        set => animator.Set(IsMovingParameter, value);
    }

    public NPCPOIActions Action
    {
        get => (NPCPOIActions)animator.Get(ActionParameter);
        set => animator.Set(ActionParameter, (int)value);
    }

    /// <summary>Whether an action's animation is still playing.</summary>
    public bool IsAction { get; private set; }

    /// <summary>
    /// IsAction follows the graph and not the Action parameter, so it can stay true after Action is
    /// set to None, until the graph enters the idle state. Hand items are refreshed only when it
    /// flips.
    /// </summary>
    public void ChangeToState(int stateNameHash)
    {
        var isAction = stateNameHash != NoActionHash;
        if (isAction == IsAction)
            return;

        IsAction = isAction;
        npcItemHandler.SetAnimationItem(Action);
    }

    protected override void OnStart() => animator.Watcher<StateEventsManager>()?.OnEnterState += ChangeToState;
}
