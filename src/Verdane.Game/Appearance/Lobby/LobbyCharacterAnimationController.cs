/*
 * Keeps the menu character's props in step with its motion. PlayRandomAction and SetIdleState
 * steer the MotionPlayer through two parameters, and events in the clips come back through
 * ListenTo. The StartAction event sets currentAction, and each hand event then looks up the entry
 * for that action and state and moves its prop, so StartAction has to be raised before the hand
 * events of its action.
 */
namespace Verdane.Game.Appearance;

/// <summary>Plays the menu character's idle actions, and moves their props in and out of its hands.</summary>
public sealed class LobbyCharacterAnimationController : Component, IClipEventListener, IMotionDriver
{
    public static readonly BoolParameter IdleStateHash = new("IdleState");
    public static readonly IntParameter ActionIdHash = new("ActionId");

    [Wired] internal MotionPlayer animator;
    internal int actionsCount;
    internal List<AnimationItems> animationItems = [];

    private LobbyCharacterAction currentAction;

    public enum AnimationState
    {
        Started = 0,
        Ended = 1,
    }

    public IEnumerable<MotionParameter> DrivenParameters => [IdleStateHash, ActionIdHash];

    public void ListenTo(ClipEventTable events)
    {
        // The method names double as event names, so renaming a method changes which clip event it
        // answers to.
        events.On(nameof(StartAction), raised => StartAction((LobbyCharacterAction)raised.Argument));
        events.On(nameof(LeftHandItemAction), raised => LeftHandItemAction((AnimationState)raised.Argument));
        events.On(nameof(RightHandItemAction), raised => RightHandItemAction((AnimationState)raised.Argument));
    }

    public void PlayRandomAction()
    {
        // currentAction stays as it was until StartAction is called.
        animator.Set(ActionIdHash, Rng.Range(0, actionsCount));
        animator.Set(IdleStateHash, false);
    }

    /// <summary>Breaks off the action, and puts its props away.</summary>
    public void SetIdleState()
    {
        animator.Set(IdleStateHash, true);
        // currentAction is still the action being broken off, so its Ended entries are used; if
        // there is none, each hand logs an error.
        LeftHandItemAction(AnimationState.Ended);
        RightHandItemAction(AnimationState.Ended);
    }

    public void StartAction(LobbyCharacterAction action) => currentAction = action;

    public void LeftHandItemAction(AnimationState state) => GetAnimationItem(state)?.LeftHandItem?.SetItemParent(state);

    public void RightHandItemAction(AnimationState state) => GetAnimationItem(state)?.RightHandItem?.SetItemParent(state);

    protected override void OnStart()
    {
        if (!animator.Get(IdleStateHash))
            PlayRandomAction();
    }

    private AnimationItems? GetAnimationItem(AnimationState state)
    {
        // The first match counts. A missing entry is an error, while an entry whose item for a
        // hand is null just leaves that hand's prop alone.
        var items = animationItems.Find(entry => entry.CharacterAction == currentAction && entry.AnimationState == state);
        if (items is null)
            Log.Error($"There is no animation {state} state for {currentAction} action");

        return items;
    }

    /// <summary>Where the props of each hand go when an action starts or ends.</summary>
    public sealed record AnimationItems(
        LobbyCharacterAction CharacterAction,
        AnimationState AnimationState,
        AnimationItemData? LeftHandItem = null,
        AnimationItemData? RightHandItem = null);

    /// <summary>A prop and the place it takes.</summary>
    public sealed record AnimationItemData(GameObjectWithTransform ItemData, Transform TargetParent, bool AllowObjectVisibilityChange)
    {
        public void SetItemParent(AnimationState state)
        {
            var prop = ItemData.SceneObject;
            // The parent is set first, as the position and angles that follow are relative to it.
            prop.SetParent(TargetParent.Object);
            prop.Transform.LocalPosition = ItemData.LocalPosition;
            prop.Transform.LocalEuler = ItemData.LocalEulerAngles;
            if (AllowObjectVisibilityChange)
                prop.SetActive(state == AnimationState.Started);
        }
    }
}
