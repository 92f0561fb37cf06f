/*
 * Feeds one enemy's health, title and threat colour into a pooled panel. SetToEnemy starts each
 * use: it drops the last enemy's events, stores the new health source, reads the level and flags,
 * then pushes title, colour and health to the UI. From then on the health events drive the bar, a
 * level-up of the local player redoes the colour, and a language change redoes the title.
 * Disabling the panel ends the use, while the language and level subscriptions live until the
 * component is destroyed.
 */
namespace Verdane.Game.Hud;

/// <summary>Binds a pooled panel to an enemy, and colours its badge by how dangerous that enemy is to the local player.</summary>
public sealed class EnemyHealthUIController : Component
{
    [Wired] internal EnemyHealthUI healthUI;
    [Wired] internal BadgeView badge;
    [Wired] internal ColorPalette colorPalette;
    [Wired] internal FontMaterialId normalDifficultyFontMaterialId;
    [Wired] internal FontMaterialId highDifficultyFontMaterialId;
    [Wired] internal FontMaterialId bossDifficultyFontMaterialId;
    internal int highDifficultyLevelDifference = EnemyStats.HighDifficultyLevelDifference;

    private CharacterSubscription? playerLevel;
    private IHealthStats? unitHealth;
    private int unitLevel = 1;
    private string titleLocalizationKey = "";
    private string title = "";
    private bool isUnitBoss;
    private bool isAnimal;
    private bool showHealthBarOnFull;
    private bool isQuestEnemy;
    private bool hasNightStats;

    private static int LocalPlayerLevel => PlayerSaveController.CurrentPlayerSave.Level;

    public void SetToEnemy(Transform unit, IHealthStats enemyStats, bool showHealthBarOnFull, string titleLocKey)
    {
        // Has to run before unitHealth is replaced, since it unsubscribes from whatever that field
        // holds; otherwise the previous enemy would go on moving this bar.
        ClearEventRefs();
        titleLocalizationKey = titleLocKey;
        this.showHealthBarOnFull = showHealthBarOnFull;
        unitHealth = enemyStats;
        unitHealth.OnHealthChange += UpdateHealth;
        unitHealth.OnReceiveDamage += SetupDecreasingHpBar;

        if (enemyStats is EnemyStats stats)
            ReadStats(stats);
        else if (enemyStats is EnemyNestController nest)
            isQuestEnemy = nest.isQuestNest;

        // These three read the fields filled in above, so they come last.
        SetEnemyTitle();
        SetColor();
        UpdateHealth(enemyStats.Hp);
    }

    public void SetQuestEnemyBadge(bool isQuest)
    {
        isQuestEnemy = isQuest;
        SetColor();
    }

    /// <summary>
    /// The first match wins: boss, then quest, then animal or ordinary level, then dangerous. With
    /// a limit of 3 and a player at level 10, an enemy of level 13 is still white and one of level
    /// 14 is red.
    /// </summary>
    public void SetColor()
    {
        if (isUnitBoss)
            badge.SetOuterColor(colorPalette.Violet, bossDifficultyFontMaterialId);
        else if (isQuestEnemy)
            badge.SetOuterColor(colorPalette.Gold, normalDifficultyFontMaterialId);
        else if (isAnimal || unitLevel - LocalPlayerLevel <= highDifficultyLevelDifference)
            badge.SetOuterColor(colorPalette.White, normalDifficultyFontMaterialId);
        else
            badge.SetOuterColor(colorPalette.Red, highDifficultyFontMaterialId);
    }

    protected override void OnCreate()
    {
        LocalizationController.Instance.onLanguageChange += SetEnemyTitle;
        playerLevel = new CharacterSubscription(FollowLevel, save => save.OnLevelUpEvent -= SetColor);
    }

    protected override void OnDisable()
    {
        ClearEventRefs();
        unitHealth = null;
        // SetToEnemy writes this flag only for EnemyStats, so without the reset a nest that reuses
        // the panel would keep the boss colour.
        isUnitBoss = false;
    }

    protected override void OnDestroy()
    {
        LocalizationController.Instance.onLanguageChange -= SetEnemyTitle;
        playerLevel?.Dispose();
    }

    private void FollowLevel(PlayerCharacterSave save)
    {
        save.OnLevelUpEvent += SetColor;
        // The new save may have another level, so the colour is redone at once and not only at the
        // next level-up.
        SetColor();
    }

    private void ReadStats(EnemyStats stats)
    {
        var origin = stats.Require<EnemyInstantationData>();
        unitLevel = stats.DifficultyLevel;
        isUnitBoss = stats.IsBoss;
        isAnimal = stats.IsAnimal;
        hasNightStats = origin.DayNightType == DayNightType.Night;
        // Zero counts as a quest id; only a negative one means that the enemy belongs to no quest.
        isQuestEnemy = origin.QuestId >= 0 || GenericKillQuestController.ContainsSpawner(origin.Spawner);
    }

    private void SetEnemyTitle()
    {
        SetLocalizedEnemyTitle();
        SetTextsInUI();
    }

    private void SetLocalizedEnemyTitle() =>
        title = titleLocalizationKey.Length == 0 ? "" : LocalizationController.Text(titleLocalizationKey);

    private void SetTextsInUI() => healthUI.SetTexts(unitLevel, title, hasNightStats);

    private void UpdateHealth(int currentHealth) => healthUI.UpdateHealth(currentHealth, unitHealth?.MaxHp ?? 1, showHealthBarOnFull);

    /// <summary>
    /// Turns damage into a share of full health: 25 damage against a maximum of 200 gives 0.125.
    /// The cast keeps the fraction, and 1 stands in for the maximum when no enemy is bound.
    /// </summary>
    private void SetupDecreasingHpBar(DamageInfo damageInfo) =>
        healthUI.SetupDecreasingHpBar((float)damageInfo.damage / (unitHealth?.MaxHp ?? 1));

    private void ClearEventRefs()
    {
        unitHealth?.OnHealthChange -= UpdateHealth;
        unitHealth?.OnReceiveDamage -= SetupDecreasingHpBar;
    }
}
