/*
 * Passes a bow's use, pull and shot on as events, which its sounds, string and bending listen to
 * without knowing the caller. Each frame it also tells the owner's target controller whether to
 * look for targets, though only for a bow that is equipped and owned locally.
 */
namespace Verdane.Game.TopDown;

/// <summary>The hub of a bow's events. It also keeps its owner's target detection on while the bow is aimed.</summary>
public sealed class TopDownBowController : HeldItemAdapter<TopDownPlayerController>
{
    [Wired] internal BowBehaviour bowBehaviour;

    public event Action<float>? OnPullForceChange;
    public event Action? OnStartUse;
    public event Action? OnStopUse;
    public event Action? OnStartPull;
    public event Action? OnStopPull;
    public event Action? OnShoot;

    public BowBehaviour BowBehaviour => bowBehaviour;

    protected override ItemBehavior Item => bowBehaviour;

    public void StartUse() => OnStartUse?.Invoke();

    public void StopUse() => OnStopUse?.Invoke();

    public void StartPull() => OnStartPull?.Invoke();

    public void StopPull() => OnStopPull?.Invoke();

    public void Pull(float force) => OnPullForceChange?.Invoke(force);

    public void Shoot()
    {
        // Only the local owner counts the use; the event goes out regardless.
        if (bowBehaviour.IsOwnedLocally)
            bowBehaviour.DecreaseUsage();
        OnShoot?.Invoke();
    }

    /// <summary>
    /// A new owner starts with the bow undrawn, and the listeners hear of it.
    /// </summary>
    protected override void Serve(TopDownPlayerController owner) => Pull(0);

    /// <summary>
    /// OnFrame stops short without an owner, so detection has to be switched off here.
    /// </summary>
    protected override void Leave(TopDownPlayerController owner) => owner.ShootTargetController.SetTargetDetectionActive(false, 0);

    protected override void OnFrame()
    {
        if (Owner is null || bowBehaviour is not { IsOwnedLocally: true, IsEquipped: true })
            return;
        var isAimed = Owner.IsAimimgOrUsing && bowBehaviour.ActionType is not (ItemAction.Reload or ItemAction.CantUse);
        Owner.ShootTargetController.SetTargetDetectionActive(isAimed, bowBehaviour.TargetDetectionRange);
    }
}
