namespace Verdane.Game.Player;

/// <summary>A consequence of a need. It starts and stops with the need, and hears of each whole percent.</summary>
public abstract class NeedFollower : Component
{
    [Wired] internal PlayerNeedController playerNeed;

    public virtual void Initialize() => playerNeed.OnSatiationChanged += OnNeedChanged;

    public virtual void Disable() => playerNeed.OnSatiationChanged -= OnNeedChanged;

    protected abstract void OnNeedChanged(float change);

    protected override void OnEnable()
    {
        playerNeed.OnInitialize += Initialize;
        playerNeed.OnDisabled += Disable;
    }

    protected override void OnDisable()
    {
        playerNeed.OnInitialize -= Initialize;
        playerNeed.OnDisabled -= Disable;
        Disable();
    }
}
