/*
 * Turns the use input into a bow draw and a networked shot. Pressing use starts the bow, and the
 * animation events then drive the pull: StartPull begins the Draw routine, which raises PullForce
 * frame by frame, and its change callback bends the bow. Letting go either gives the draw up or
 * sends RPC_ShootArrow, from which each peer that has a bow controller launches a pooled arrow.
 * The stop event of the animation ends the cycle through StopPull, which clears draw, isLoosing
 * and PullForce; until then no new draw can begin.
 */
namespace Verdane.Game.TopDown;

/// <summary>Draws a bow while use is held and looses it on release. Every peer flies an arrow of its own.</summary>
public sealed partial class TopDownNetworkArrowShooter : NetComponent
{
    [Wired] internal TopDownShootTargetController shootController;
    [Wired] internal InventoryController inventoryController;
    [Wired] internal PlayerAnimatorEvents animationEvents;
    [Wired] internal TopDownPlayerController playerController;
    [Wired] internal Template arrowPrefab;

    private TopDownBowController? bowController;
    private Routine? draw;
    private bool useInput;
    private bool isLoosing;

    public event Action? OnArrowShoot;

    /// <summary>The draw, from 0 to 1.</summary>
    [Synced(OnChange = nameof(OnPullForceChanged))]
    public partial float PullForce { get; set; }

    /// <summary>
    /// Speed and range come ready-made from the shooter, so peers need not agree on PullForce at
    /// the moment of the shot. A peer without a bow controller shows no arrow.
    /// </summary>
    [RemoteCall(CallFrom.Authority, CallTo.All)]
    public void RPC_ShootArrow(Vector3 position, Vector3 shootPoint, float shootSpeed, float range)
    {
        if (bowController is null)
            return;
        PrefabPoolController.Instance.InstantiateFromPool(arrowPrefab).Require<TopDownArrow>()
            .Initialize(range, shootSpeed, position, shootPoint, bowController.BowBehaviour);
        bowController.Shoot();
    }

    protected override void OnSpawned()
    {
        // A bow already in the off hand is read here once, since the subscription below only tells
        // of later changes.
        OnItemChange(inventoryController.OffHandItem);
        inventoryController.OnItemChange += OnItemChange;
        inventoryController.OnUnequip += OnUnequip;
        animationEvents.OnStartUseBow += StartUse;
        animationEvents.OnStartPullBow += StartPull;
        animationEvents.OnStopPullBow += StopPull;
        playerController.onUseInput += OnUseInput;
    }

    protected override void OnDespawned()
    {
        inventoryController.OnItemChange -= OnItemChange;
        inventoryController.OnUnequip -= OnUnequip;
        animationEvents.OnStartUseBow -= StartUse;
        animationEvents.OnStartPullBow -= StartPull;
        animationEvents.OnStopPullBow -= StopPull;
        playerController.onUseInput -= OnUseInput;
    }

    protected override void OnFrame()
    {
        if (useInput && draw is not null)
            HUDManager.Instance.ProgressIndicatorController.Open(new BowProgressIndicatorDataModel(PullForce));
    }

    private void OnItemChange(ItemBehavior? item)
    {
        // Null keeps the last controller, so StopPull can still reach that bow when the hand is
        // emptied before OnUnequip arrives.
        if (item is not null)
            bowController = item.Get<TopDownBowController>();
    }

    private void OnUnequip()
    {
        StopPull();
        useInput = false;
    }

    private void OnUseInput(bool isInputActive)
    {
        // Repeated states are dropped, and while an arrow is being loosed input is ignored until
        // StopPull clears isLoosing.
        if (isInputActive == useInput || isLoosing || bowController is not { IsLive: true, BowBehaviour: { AmmoCount: > 0 } bow })
            return;

        // A press by a dead player leaves useInput false and falls through to the release
        // branches, where the missing draw leads to StopPull.
        useInput = isInputActive && PlayerCustomPropertiesController.GetLocalProperties().IsAlive;
        if (useInput)
        {
            bow.StartUse();
        }
        else if (PullForce < bow.MinPullForce || draw is null)
        {
            StopPull();
        }
        else
        {
            // The routine is stopped but draw stays non-null, so PullForce holds its value for the
            // shot and StartPull cannot begin another draw before StopPull.
            draw.Stop();
            isLoosing = true;
            OnArrowShoot?.Invoke();
            ShootArrow(bow);
        }
    }

    private void ShootArrow(BowBehaviour bow)
    {
        // Rescales the usable part of the draw to 0..1: with a minimum of 0.2, a draw of 0.6 gives
        // 0.4 / 0.8 = 0.5, halfway between the least and greatest speed and range. A minimum of 1
        // would divide by zero, so it gives 0.
        var power = bow.MinPullForce >= 1 ? 0 : Scalar.Clamp01((PullForce - bow.MinPullForce) / (1 - bow.MinPullForce));
        RPC_ShootArrow(
            bow.Nock.Position,
            shootController.Target.ShootPosition,
            float.Lerp(bow.ArrowSpeed.Min, bow.ArrowSpeed.Max, power),
            float.Lerp(bow.ArrowRange.Min, bow.ArrowRange.Max, power));
    }

    private void StartUse() => bowController?.StartUse();

    private void StartPull()
    {
        bowController?.StartPull();

        // A draw that was given up still raises its events while it fades out.
        if (useInput && draw is null && bowController is not null)
            draw = StartRoutine(Draw(bowController.BowBehaviour.FullPullTime));
    }

    private void StopPull()
    {
        bowController?.StopPull();
        // The rest changes the synced draw and the state of the shot, which belong to the
        // authority; other peers only relax their own bow.
        if (!HasAuthority)
            return;
        draw?.Stop();
        (draw, isLoosing, PullForce) = (null, false, 0);
        bowController?.StopUse();
        bowController?.BowBehaviour.StopUse();
    }

    private IEnumerator<Wait> Draw(float fullPullTime)
    {
        // Counts the first frame at once, so a draw of 2 seconds stands at 0.25 after half a
        // second. A time of zero skips the loop and gives a full draw immediately.
        for (var seconds = Time.Delta; seconds < fullPullTime; seconds += Time.Delta)
        {
            PullForce = seconds / fullPullTime;
            yield return Wait.Frame;
        }

        PullForce = 1;
    }

    private void OnPullForceChanged() => bowController?.Pull(PullForce);
}
