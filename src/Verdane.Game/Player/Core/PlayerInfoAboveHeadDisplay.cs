namespace Verdane.Game.Player;

/// <summary>Shows a remote player's name plate while the local player is near, and the numbers of the local player's hits on them.</summary>
public sealed class PlayerInfoAboveHeadDisplay : NetComponent
{
    [Wired] internal GameModeDependant<float> minDistanceToAutoShow;
    [Wired] internal PlayerController playerController;

    /// <summary>False where the player's controller floats those numbers itself.</summary>
    internal bool showsHits = true;

    private float sqrtMinDistanceToAutoShow;

    /// <summary>What the local player has dealt since the last frame. The pellets of one blast share a number.</summary>
    private DamageInfo dealt;

    public PlayerController PlayerController => playerController;

    public bool IsShown
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            ShowInfo(value);
        }
    }

    public void ShowInfo(bool visible)
    {
        if (visible && IsSpawned)
            UnitInfoViewManager.Current?.ShowPlayerInfo(this, Authority);
        else
            UnitInfoViewManager.Current?.RemovePlayerInfo(this);
    }

    protected override void OnEnable()
    {
        sqrtMinDistanceToAutoShow = minDistanceToAutoShow.Value * minDistanceToAutoShow.Value;
        playerController.Health.OnReceiveDamage += CountHit;
    }

    protected override void OnFrame()
    {
        ShowDealt();
        if (IsProxy && PlayerIdentity.LocalPlayerInstance is { } local)
        {
            IsShown = playerController.IsAlive
                && Vector3.DistanceSquared(local.MovementTransformRoot.Position, Transform.Position) < sqrtMinDistanceToAutoShow;
        }
    }

    protected override void OnDisable()
    {
        // The blow that kills a player puts their name plate out.
        ShowDealt();
        IsShown = false;
        playerController.Health.OnReceiveDamage -= CountHit;
    }

    private void CountHit(DamageInfo hit)
    {
        if (!showsHits || !IsProxy || !hit.IsFromLocalPlayer)
            return;
        hit.damage += dealt.damage;
        hit.headshot |= dealt.headshot;
        hit.isCritical |= dealt.isCritical;
        dealt = hit;
    }

    private void ShowDealt()
    {
        if (dealt.from is null)
            return;
        InfoParticlesController.Current?.ShowHit(dealt, playerController.MovementTransformRoot);
        dealt = default;
    }
}
