/*
 * Adds a campfire rest to the buffs of a player. ClearBuffs turns off health regeneration and the
 * action buttons and starts Rest, which works on Health in steps of RestStep for restTime seconds,
 * then ends all buffs and raises OnTakeOffDebuff. A rest that finishes, is cancelled, or is cut
 * short by death or by disabling closes through EndRest, which turns regeneration and buttons on
 * again.
 */
namespace Verdane.Game.Player;

/// <summary>The player's buffs, and the rest at a campfire that heals and takes them all off.</summary>
public sealed class PlayerBuffsEffectReceiver : BuffsEffectReceiver
{
    private const float RestStep = 0.2f;

    internal float restTime = 10;

    private PlayerController playerController = null!;
    private Routine? resting;

    public event Action? OnTakeOffDebuff;

    public bool IsCampfireResting { get; private set; }

    /// <summary>Starts a rest.</summary>
    public void ClearBuffs()
    {
        if (IsCampfireResting)
            return;
        if (CameraController.Instance.PlayerCameraAnimationController is { IsZooming: true })
            playerController.ZoomCamera();

        IsCampfireResting = true;
        health.DisableHpRegen(true);
        resting = StartRoutine(Rest());
        playerController.CampfireRest(true);
        playerController.StopWeaponUsage();
        HUDManager.Controls?.SetActionButtonsState(false);
    }

    /// <summary>Breaks a rest off. What it has healed stays, and so do the buffs.</summary>
    public void CancelRest()
    {
        if (!IsCampfireResting)
            return;
        resting?.Stop();
        EndRest();
    }

    protected override void OnCreate()
    {
        playerController = Require<PlayerController>();
        OnBuffEnded += ShowRecovery;
    }

    protected override void OnEnable() => health.OnDeath += OnPlayerDied;

    protected override void OnDisable()
    {
        health.OnDeath -= OnPlayerDied;
        // Must run as well as the base, which only stops the routine: a stopped Rest does not
        // reach EndRest, and regeneration and the action buttons would stay off.
        CancelRest();
        base.OnDisable();
    }

    /// <summary>The sickness of those who have just come back is over.</summary>
    private void ShowRecovery(BuffType ended)
    {
        // End takes a buff off the list before it raises the event, so this holds once the last
        // one is gone.
        if (!HasActiveBuffs && playerController.IsMine)
            HUDManager.Current?.ShowDebuff(false);
    }

    private void OnPlayerDied(DamageInfo hit) => CancelRest();

    private IEnumerator<Wait> Rest()
    {
        var missing = 1 - playerController.Health.HpRatio;
        // With half the health missing and a restTime of 10 this is 0.2 / 10 * 0.5 = 0.01, so
        // missing gets to about 0 in some fifty steps.
        var perStep = RestStep / restTime * missing;
        for (var elapsed = 0f; elapsed < restTime; elapsed += RestStep)
        {
            missing -= perStep;
            playerController.Health.ApplyHealthChange(Math.Max(missing, float.Epsilon));
            yield return Wait.Seconds(RestStep);
        }

        // Handlers of both events still see IsCampfireResting as true, since EndRest comes last.
        EndAllBuffs();
        OnTakeOffDebuff?.Invoke();
        EndRest();
    }

    private void EndRest()
    {
        IsCampfireResting = false;
        playerController.CampfireRest(false);
        health.DisableHpRegen(false);
        HUDManager.Controls?.SetActionButtonsState(true);
    }
}
