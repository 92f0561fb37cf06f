/*
 * Activation heals the target and starts a routine that sends the waves, and each death comes back
 * through HordeEnemyDeath. Two counters tie these together: enemiesLeftToSpawn holds those still
 * to be sent, enemiesLeftToDie those whose death is awaited. The last death completes the event
 * or, if the target fell, heals it. Both counters must be down to zero before the event can be
 * activated again.
 */
namespace Verdane.Game.Enemies;

/// <summary>A target that, once started, draws waves upon itself and has to outlive them.</summary>
public sealed class ProtectTargetFromHordeController : MapEventWithEnemySpawner
{
    [Wired] internal PlayerStatUpgradeStrategy upgradeStrategy;
    [Wired] internal SceneObject interactTrigger;
    internal float numberOfPlayerHealthToCombine = 1;
    internal string timedInfoTitleKey = "";
    internal int numbOfEnemiesToSpawn = 7;
    internal float intervalBetweenWaves = 2;
    internal int maxNumbOfEnemisInWave = 3;

    private int enemiesLeftToDie;
    private int enemiesLeftToSpawn;

    public override void AssignEnemySpawner(RandomEnemySpawner area)
    {
        health.MaxHp = (int)(upgradeStrategy.CalculateCurrStatsValue(1, SkillPointType.MaxHp) * numberOfPlayerHealthToCombine);
        health.DisableHpRegen(true);
        enemiesLeftToDie = enemiesLeftToSpawn = 0;
        base.AssignEnemySpawner(area);
    }

    public override void ActivateEvent()
    {
        if (HasAuthority && !IsActivated && enemiesLeftToSpawn <= 0 && enemiesLeftToDie <= 0)
            base.ActivateEvent();
    }

    protected override void EnableObjects()
    {
        base.EnableObjects();
        interactTrigger.SetActive(!IsActivated && HasAuthority);
    }

    protected override void OnCreate()
    {
        health.OnDeathEvent.Add(DeactivateEvent);
        OnEventActivated += StartSpawningEnemies;
    }

    private void StartSpawningEnemies()
    {
        Heal();
        enemiesLeftToDie = enemiesLeftToSpawn = numbOfEnemiesToSpawn;
        var notice = LocalizationController.Text(timedInfoTitleKey, numbOfEnemiesToSpawn);
        PopupWindowsManager.Instance.ShowPopup(new InfoLabelData(notice, autohide: true, isLocalized: true));
        StartRoutine(SendWaves());
    }

    private IEnumerator<Wait> SendWaves()
    {
        while (enemiesLeftToSpawn > 0 && HasAuthority && health.IsAlive)
        {
            // With the defaults, 7 enemies go out as 3, 3 and 1, with two seconds after each wave.
            var wave = Math.Min(maxNumbOfEnemisInWave, enemiesLeftToSpawn);
            enemiesLeftToSpawn -= wave;
            RandomEnemySpawner?.SpawnEnemiesAtRingWithEnrage(
                wave, health.Transform, HordeEnemyDeath, LocalLevel, UnitPurposeType.DailyQuest);
            yield return Wait.Seconds(intervalBetweenWaves);
        }

        // Those that never came cannot die, and must not bar another try.
        enemiesLeftToDie -= enemiesLeftToSpawn;
        enemiesLeftToSpawn = 0;
        // If the target falls after one wave of 3, then 7 - 4 = 3 deaths are awaited and the last
        // of them heals it. If those three are dead already, no death is left to do so, and it has
        // to happen here.
        if (!health.IsAlive && enemiesLeftToDie <= 0)
            Heal();
    }

    private void HordeEnemyDeath(ZombieHitInfo death)
    {
        // The count starts at the whole horde and not at one wave, so killing the first 3 of 7
        // leaves 4 and completes nothing.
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
    }
}
