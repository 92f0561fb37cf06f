/*
 * Alternates between random idle actions and a pose towards a player in range. ChooseAction and
 * OnPlayerEntered both go through Begin, which sets the wanted yaw and the graph's action id;
 * OnFrame then steers the turn and runs the action's timer. When time is up it fires EndAction,
 * and the graph's exit event leads back to ChooseAction. While a player is in range no new idle
 * action is chosen, until OnPlayerLeft resumes the cycle.
 */
namespace Verdane.Game.Quests;

/// <summary>Keeps a standing NPC busy with idle actions, and has it turn round for a player who comes near.</summary>
public sealed class NPCIdleAnimator : Component, IMotionDriver
{
    /// <summary>How far aside the player may step, in degrees, before the NPC turns after them.</summary>
    private const float WidestGlance = 20;

    public static readonly BoolParameter PlayerInRange = new("playerInRange");
    public static readonly IntParameter IdleActionId = new("idleActionId");
    public static readonly TriggerParameter EndAction = new("endAction");
    public static readonly FloatParameter Turn = new("turn");
    public static readonly BoolParameter HasProperRotation = new("hasProperRotation");
    public static readonly TriggerParameter PlayerEnteredTrigger = new("playerEnteredTrigger");

    [Wired] internal TriggerEvents triggerEvents;
    [Wired] internal MotionPlayer animator;

    /// <summary>The first entry is the pose towards the player, and its angle is from them; the rest are the idle actions.</summary>
    internal List<AnimationSettings> actionSettings = [];
    internal float actionChangeTime = 60;
    internal float rotationDirectionChangeSpeed = 15;
    internal float maxAngleDifference = 3;
    internal float rotationBlendTreeThreshold = 10;

    private NPCAnimatorEvents? events;
    private float timeLeft;
    private float targetYaw;
    private Transform? visitor;

    public bool IsPlayerInRange { get; private set; }

    public IEnumerable<MotionParameter> DrivenParameters =>
        [PlayerInRange, IdleActionId, EndAction, Turn, HasProperRotation, PlayerEnteredTrigger];

    protected override void OnEnable()
    {
        events = animator.Watcher<NPCAnimatorEvents>();
        events?.OnActionStarted += ShowItemsOf;
        events?.OnActionEnded += OnActionEnded;
        triggerEvents.onTriggerEnter += OnPlayerEntered;
        triggerEvents.onTriggerExit += OnPlayerLeft;
        ChooseAction();
    }

    /// <summary>
    /// Mirrors OnEnable, so that enabling the component again does not leave a handler subscribed
    /// twice.
    /// </summary>
    protected override void OnDisable()
    {
        events?.OnActionStarted -= ShowItemsOf;
        events?.OnActionEnded -= OnActionEnded;
        triggerEvents.onTriggerEnter -= OnPlayerEntered;
        triggerEvents.onTriggerExit -= OnPlayerLeft;
    }

    protected override void OnFrame()
    {
        if (visitor is not null)
            Face(visitor);
        UpdateRotation();
        // The action's time runs only while the NPC faces the right way and no player is near. The
        // check on timeLeft keeps EndAction from being fired again while the graph is still
        // finishing the action.
        if (IsPlayerInRange || !animator.Get(HasProperRotation) || timeLeft <= 0)
            return;

        timeLeft -= Time.Delta;
        if (timeLeft <= 0)
            animator.Fire(EndAction);
    }

    private void OnActionEnded()
    {
        ShowItemsOf(0);
        ChooseAction();
    }

    private void ChooseAction()
    {
        if (IsPlayerInRange)
            return;

        // Starts at 1 because entry 0 is the pose towards the player.
        Begin(Rng.Range(1, actionSettings.Count));
        // A trigger the graph has not used yet would otherwise cut the new action short.
        animator.Clear(EndAction);
        timeLeft = actionChangeTime;
    }

    private void Begin(int actionId)
    {
        targetYaw = actionSettings[actionId].ActionAngle;
        animator.Set(IdleActionId, actionId);
        UpdateRotation();
    }

    private void ShowItemsOf(int actionId)
    {
        // Switches off the items of all other entries too, so one call is enough to change tools.
        foreach (var (index, settings) in actionSettings.Index())
            settings.HandItem?.SetActive(index == actionId);
    }

    /// <summary>The graph's turning blend does the turning; this only tells it which way and how hard.</summary>
    private void UpdateRotation()
    {
        var difference = Scalar.AngleBetween(Transform.LocalEuler.Y, targetYaw);
        var isProper = MathF.Abs(difference) <= maxAngleDifference;
        animator.Set(HasProperRotation, isProper);

        var turn = animator.Get(Turn);
        // From rest the turn takes the full difference at once and is then eased. With 40 degrees
        // to go it is set to 10 by the clamp below; when the difference has shrunk to 6, it falls
        // from 10 by 15 per second. Within 3 degrees it becomes 0, which also lets the next turn
        // start at once.
        turn = turn == 0 ? difference : Scalar.Approach(turn, difference, rotationDirectionChangeSpeed * Time.Delta);
        animator.Set(Turn, isProper ? 0 : Scalar.Clamp(turn, -rotationBlendTreeThreshold, rotationBlendTreeThreshold));
    }

    private void OnPlayerEntered(Collider player)
    {
        IsPlayerInRange = true;
        visitor = player.Transform;
        animator.Set(PlayerInRange, true);
        animator.Fire(PlayerEnteredTrigger);
        Begin(0);
    }

    private void Face(Transform player)
    {
        var way = player.Position - Transform.Position;
        // Brought into the parent's space because UpdateRotation compares the target with the
        // local yaw.
        var yaw = (Transform.Parent?.ToLocalDirection(way) ?? way).Yaw + actionSettings[0].ActionAngle;
        // With a target of 0, a player at 15 degrees is ignored, while one at 25 moves the target
        // to 25. This keeps the NPC from shuffling after each small step.
        if (MathF.Abs(Scalar.AngleBetween(targetYaw, yaw)) > WidestGlance)
            targetYaw = yaw;
    }

    private void OnPlayerLeft(Collider player)
    {
        // Must be cleared before ChooseAction, which returns at once while a player is in range.
        IsPlayerInRange = false;
        visitor = null;
        animator.Set(PlayerInRange, false);
        animator.Clear(PlayerEnteredTrigger);
        ChooseAction();
    }

    /// <summary>The way an NPC faces for an action, and what it holds.</summary>
    public sealed record AnimationSettings(float ActionAngle, SceneObject? HandItem = null);
}
