/*
 * Keeps a marker up until its target's Health dies or is disabled, then unsubscribes and reports
 * through the done callback.
 */
namespace Verdane.Game.Hud;

/// <summary>A marker that stays while its target lives.</summary>
public class AliveUnitInfo : Component, IUnitInfo
{
    private Action? done;
    private Health? health;

    public virtual void Setup(Transform target, string value, Action? done)
    {
        this.done = done;
        health = target.Object.GetInParents<Health>();
        health?.OnDeathCalled += OnDeath;
        health?.OnDisableCalled += HideInfo;
        // Without a Health no event would ever end the marker, so it finishes at once, still
        // inside Setup.
        if (health is null)
            HideInfo();
    }

    protected virtual void HideInfo()
    {
        health?.OnDeathCalled -= OnDeath;
        health?.OnDisableCalled -= HideInfo;
        done?.Invoke();
    }

    private void OnDeath(Health dead) => HideInfo();
}
