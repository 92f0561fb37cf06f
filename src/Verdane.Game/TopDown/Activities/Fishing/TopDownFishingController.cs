/*
 * Keeps the stage of fishing in State and passes each change to the animator. A first press casts;
 * a later one reels in, or opens the mini-game if a fish is biting. The animation's events, not
 * the press, make the hook fly and return, so CastHook and PullOutHook follow the state with a
 * delay. The rod reports back through OnStopFishing, which resets the state whichever side ended
 * the fishing.
 */
namespace Verdane.Game.TopDown;

/// <summary>Turns the use input, the body's animation and the mini-game into the stages of fishing.</summary>
public sealed class TopDownFishingController : Component, IAngler
{
    [Wired] internal TopDownPlayerController playerController;
    [Wired] internal InventoryController inventoryController;
    [Wired] internal TopDownPlayerAnimatorController animatorController;
    [Wired] internal PlayerAnimatorEvents animatorEvents;
    internal float castDistance = 5;
    internal float inputLockDisableDelay = 0.8f;
    internal float twoHandsGrabDelay = 0.1f;

    private const int DegreesBetweenLooks = 30;

    private TopDownFishingRodController? rod;
    private ComponentLifecycleEvents? fishingGameUI;
    /// <summary>
    /// Holds the last reported input, so that only the change from released to held counts as a
    /// press.
    /// </summary>
    private bool isFishingInput;
    private float inputUnlocksAt;
    private float castAt;

    public event Action? OnFishingEnd;

    /// <summary>How far the fishing has got. The animator's fishing parameter takes the same values.</summary>
    public enum FishingState
    {
        None = 0,
        Fish = 1,
        Pull = 2,
        PullOut = 3,
    }

    public FishingState State { get; private set; }

    /// <summary>
    /// Cleared at each cast. It decides whether closing the mini-game reels in a catch or merely
    /// resets the hook.
    /// </summary>
    public bool CanPullOutLoot { get; set; }

    public bool IsActive => rod is not null;

    public bool IsFishing => State != FishingState.None;

    public bool HasBite => State == FishingState.Fish && rod is { CanPullOutFish: true };

    public bool IsHoldingRodTwoHands => State != FishingState.None && Time.Now >= castAt + twoHandsGrabDelay;

    protected override void OnCreate()
    {
        inventoryController.OnItemChange += OnItemChange;
        inventoryController.OnUnequip += OnUnequip;
        playerController.onUseInput += OnUseInput;
        animatorEvents.OnFishingRodHookCast += CastHook;
        animatorEvents.OnFishingRodHookPullOut += PullOutHook;
    }

    protected override void OnDestroy()
    {
        fishingGameUI?.OnDisableEvent -= OnMiniGameClosed;
        rod?.OnStopFishing -= OnRodStopped;
    }

    private void OnUnequip() => OnItemChange(null);

    private void OnItemChange(ItemBehavior? item)
    {
        // The old rod is stopped while still subscribed, so that OnRodStopped resets the state and
        // raises OnFishingEnd before the rod is exchanged.
        rod?.StopFishing();
        rod?.OnStopFishing -= OnRodStopped;
        rod = item?.Get<TopDownFishingRodController>();
        rod?.OnStopFishing += OnRodStopped;
        isFishingInput = false;
    }

    private void OnUseInput(bool isHeld)
    {
        var isPress = isHeld && !isFishingInput;
        isFishingInput = isHeld;
        // The hold is recorded above even when the press is refused. A button kept down through
        // the lock therefore doesn't act when the lock ends, and has to be released first.
        if (!isPress || rod is null || fishingGameUI is not null || Time.Now < inputUnlocksAt || State == FishingState.PullOut)
            return;

        if (rod.CanPullOutFish)
        {
            StartMiniGame(rod);
        }
        else if (State != FishingState.None)
        {
            ReelIn();
        }
        else
        {
            FaceWater(rod);
            castAt = Time.Now;
            inputUnlocksAt = Time.Now + inputLockDisableDelay;
            SetState(FishingState.Fish);
        }
    }

    /// <summary>The view hides which way a small figure looks, and a hook thrown ashore is simply lost.</summary>
    private void FaceWater(TopDownFishingRodController heldRod)
    {
        if (heldRod.ReachesWater(CastTarget(playerController.MovementTransformRoot.Forward)))
            return;

        var middle = Vector3.Zero;
        // Adds up the twelve directions that reach water, which points to the middle of the shore:
        // hits at 0, 30 and 60 degrees give 30. With no hits the sum stays zero and the player
        // isn't turned.
        for (var degrees = 0; degrees < 360; degrees += DegreesBetweenLooks)
        {
            var way = Quaternion.FromYaw(degrees) * Vector3.Forward;
            if (heldRod.ReachesWater(CastTarget(way)))
                middle += way;
        }

        if (middle != Vector3.Zero)
            playerController.RotateTo(Quaternion.FromYaw(middle.Yaw));
    }

    private Vector3 CastTarget(Vector3 way) => playerController.ModelData.Head.Position + way * castDistance;

    private void CastHook()
    {
        // The animation event can also come from another player's body, whose hook isn't ours to
        // cast.
        if (!playerController.IsMine)
            return;
        CanPullOutLoot = false;
        rod?.CastHook(CastTarget(playerController.MovementTransformRoot.Forward));
    }

    private void PullOutHook()
    {
        if (playerController.IsMine)
            rod?.PullOutHook(CanPullOutLoot);
    }

    private void ReelIn()
    {
        SetState(FishingState.PullOut);
        // Moving during the pull-out must no longer break the line.
        rod?.StopLineBreakChecking();
    }

    private void StartMiniGame(TopDownFishingRodController heldRod)
    {
        fishingGameUI = UIWindowsController.Instance.ShowWindow(InteractableWindowType.FishingGame, Vector3.Zero, Quaternion.Identity);
        fishingGameUI?.OnDisableEvent += OnMiniGameClosed;
        // Stops the escape timer while the fish is still on, so CanPullOutFish stays true however
        // long the mini-game takes.
        heldRod.StopFishEscape();
        SetState(FishingState.Pull);
    }

    private void OnMiniGameClosed(ComponentLifecycleEvents window)
    {
        window.OnDisableEvent -= OnMiniGameClosed;
        fishingGameUI = null;
        inputUnlocksAt = Time.Now + inputLockDisableDelay;
        // The rod may have been stopped while the window was open, and then there is nothing to
        // reel in. The window field and the input lock are settled first because they matter in
        // that case too.
        if (State == FishingState.None)
            return;
        if (CanPullOutLoot)
        {
            ReelIn();
            return;
        }

        SetState(FishingState.None);
        // A lost game skips the PullOut stage and its animation event, so the hook has to be
        // fetched directly.
        rod?.PullOutHook(false);
    }

    private void OnRodStopped()
    {
        SetState(FishingState.None);
        OnFishingEnd?.Invoke();
    }

    private void SetState(FishingState state)
    {
        State = state;
        // State is set even while the animator isn't spawned, since the input logic depends on it.
        if (animatorController.IsSpawned)
            animatorController.SetFishingAnimation((int)state);
    }
}
