/*
 * Runs a defence in which a started target must survive a fixed number of enemies. On the
 * authority ActivateEvent leads through OnEventActivated to StartSpawningEnemies, which fills two
 * counters and starts SendWaves; another peer passes its start on through RPC_Activate.
 * HordeEnemyDeath counts the dead and, at the last one, completes the quest or makes the target
 * ready for another try. The counters are not synced, so they mean something just on the
 * authority.
 */
namespace Verdane.Game.World;

/// <summary>
/// A target that, once started, draws waves upon itself and has to outlive them. Anybody may start it; the waves and the reward are its
/// owner's.
/// </summary>
public sealed partial class ProtectTargetFromHordeController : MapEventWithEnemySpawner
{
    [Wired] internal PlayerStatUpgradeStrategy upgradeStrategy;
    [Wired] internal SceneObject interactTrigger;
    [Wired] internal PointerTarget starter;
    internal float numberOfPlayerHealthToCombine = 1;
    internal string timedInfoTitleKey = "";
    internal int numbOfEnemiesToSpawn = 7;
    internal float intervalBetweenWaves = 2;
    internal int maxNumbOfEnemisInWave = 3;

    private int enemiesLeftToDie;
    private int enemiesLeftToSpawn;

    /// <summary>
    /// IsActivated is not enough: it turns false when the target dies, while enemies of that try
    /// may still be alive.
    /// </summary>
    private bool CanBeStarted => !IsActivated && enemiesLeftToSpawn <= 0 && enemiesLeftToDie <= 0;

    public override void AssignEnemySpawner(RandomEnemySpawner area)
    {
        health.MaxHp = (int)(upgradeStrategy.CalculateCurrStatsValue(1, SkillPointType.MaxHp) * numberOfPlayerHealthToCombine);
        health.DisableHpRegen(true);
        enemiesLeftToDie = enemiesLeftToSpawn = 0;
        base.AssignEnemySpawner(area);
    }

    public override void ActivateEvent()
    {
        if (!HasAuthority)
        {
            RPC_Activate();
            // StartSpawningEnemies announces on the authority's side, so the peer that asked shows
            // the notice itself.
            Announce();
        }
        else if (CanBeStarted)
        {
            base.ActivateEvent();
        }
    }

    [RemoteCall(CallFrom.Anyone, CallTo.Authority)]
    public void RPC_Activate()
    {
        // Without authority ActivateEvent would send this call out again.
        if (HasAuthority)
            ActivateEvent();
    }

    protected override void EnableObjects()
    {
        base.EnableObjects();
        interactTrigger.SetActive(!IsActivated && IsVisibleHere);
        // The base class comes through here whenever activation changes, which keeps the starter
        // in step with IsActivated.
        OfferStart();
    }

    protected override void OnCreate()
    {
        health.OnDeathEvent.Add(DeactivateEvent);
        OnEventActivated += StartSpawningEnemies;
    }

    private void StartSpawningEnemies()
    {
        Heal();
        // Both counters start at the full number, so deaths between two waves cannot bring
        // enemiesLeftToDie to zero too early.
        enemiesLeftToDie = enemiesLeftToSpawn = numbOfEnemiesToSpawn;
        Announce();
        StartRoutine(SendWaves());
    }

    private void Announce()
    {
        var notice = LocalizationController.Text(timedInfoTitleKey, numbOfEnemiesToSpawn);
        PopupWindowsManager.Instance.ShowPopup(new InfoLabelData(notice, autohide: true, isLocalized: true));
    }

    private IEnumerator<Wait> SendWaves()
    {
        while (enemiesLeftToSpawn > 0 && HasAuthority && health.IsAlive)
        {
            // Seven enemies in waves of up to three come as 3, 3 and 1.
            var wave = Math.Min(maxNumbOfEnemisInWave, enemiesLeftToSpawn);
            enemiesLeftToSpawn -= wave;
            RandomEnemySpawner?.SpawnEnemiesAtRingWithEnrage(
                wave, health.Transform, HordeEnemyDeath, LocalLevel, UnitPurposeType.DailyQuest);
            yield return Wait.Seconds(intervalBetweenWaves);
        }

        // Those that never came cannot die, and must not bar another try.
        enemiesLeftToDie -= enemiesLeftToSpawn;
        enemiesLeftToSpawn = 0;
        if (!health.IsAlive && enemiesLeftToDie <= 0)
            Heal();
    }

    private void HordeEnemyDeath(ZombieHitInfo death)
    {
        // The decrement stands first so that a death is counted before either condition can end
        // the method.
        if (--enemiesLeftToDie > 0 || !HasAuthority)
            return;

        if (health.IsAlive)
            Complete(DailyQuestType.ProtectTarget);
        else
            Heal();
    }

    private void Heal()
    {
        health.ResetObject();
        health.ChangeHealth(health.MaxHp);
        OfferStart();
    }

    private void OfferStart()
    {
        if (HasAuthority)
            starter.IsInteractable = CanBeStarted;
    }
}
