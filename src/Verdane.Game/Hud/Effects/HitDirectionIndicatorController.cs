/*
 * Listens to the damage of the current local player and moves that subscription whenever the
 * network pool reports another. Each hit that counts gets an arrow from a list that is filled at
 * the start and grows when no arrow fits. An arrow remembers its attacker's Health and reports
 * itself idle once its display stops, which makes it free for the next attacker.
 */
namespace Verdane.Game.Hud;

/// <summary>Shows an arrow towards everyone who is hitting the local player.</summary>
public sealed class HitDirectionIndicatorController : Component
{
    public readonly WiredEvent onAttacked = new();

    [Wired] internal HitDirectionIndicator indicatorTemplate;
    [Wired] internal UiRect rectTransformForCenter;
    internal int numbOfIndicators = 5;

    private readonly List<HitDirectionIndicator> hitDirectionIndicators = [];
    private PlayerController? localPlayer;

    public void UpdatePlayerTarget(PlayerController? player)
    {
        // Detaching first keeps a former player's hits from raising arrows. Null only detaches, as
        // OnDestroy needs.
        localPlayer?.Health.OnReceiveDamage -= DisplayIndicator;
        localPlayer = player;
        localPlayer?.Health.OnReceiveDamage += DisplayIndicator;
    }

    public void DisplayIndicator(DamageInfo damageInfo)
    {
        // Hunger, thirst and poison come from the player, and so from no direction. In a safe area no hit does any harm.
        if (damageInfo.damage <= 0 || !damageInfo.from.Exists() || localPlayer is null || damageInfo.from.Object.IsInside(localPlayer.Object))
            return;

        var attacker = damageInfo.from.Object;
        IndicatorFor(attacker).StartDisplay(localPlayer.MovementTransformRoot, attacker);
        onAttacked.Raise();
    }

    protected override void OnStart()
    {
        for (var i = 0; i < numbOfIndicators; i++)
            AddIndicator();
        NetworkPool.Instance.OnLocalControllerChange += UpdatePlayerTarget;
        // The event tells only of later changes, so a player who is already there is fetched here.
        UpdatePlayerTarget(NetworkPool.Instance.LocalPlayerController);
    }

    protected override void OnDestroy()
    {
        NetworkPool.Current?.OnLocalControllerChange -= UpdatePlayerTarget;
        UpdatePlayerTarget(null);
    }

    /// <summary>
    /// The attacker's own arrow comes first, so repeated hits from one enemy restart it instead of
    /// stacking up. With five arrows showing five other attackers, a sixth gets a new one, which
    /// stays in the list.
    /// </summary>
    private HitDirectionIndicator IndicatorFor(SceneObject attacker) =>
        hitDirectionIndicators.Find(shown => shown.EnemyHealth?.Object == attacker)
        ?? hitDirectionIndicators.Find(idle => !idle.IsDisplaying)
        ?? AddIndicator();

    private HitDirectionIndicator AddIndicator()
    {
        var indicator = indicatorTemplate.Instantiate(Object);
        indicator.Object.SetActive(false);
        indicator.SetCenterPosition(rectTransformForCenter.WorldCenter);
        hitDirectionIndicators.Add(indicator);
        return indicator;
    }
}
