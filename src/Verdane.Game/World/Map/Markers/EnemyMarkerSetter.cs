/*
 * The enemy's purpose is worked out from its parents, its spawner and the current quests, then
 * turned into a palette colour. Setting MarkerColor stores the colour and tells the subscribed
 * icons. This happens on spawning and again whenever the active quest steps change, until the
 * enemy despawns.
 */
namespace Verdane.Game.World;

/// <summary>Colours an enemy's icon. Each peer does so from its own quests, so one player's target is another's plain zombie.</summary>
public sealed class EnemyMarkerSetter : NetComponent
{
    [Wired] internal MapAgent mapAgent;
    [Wired] internal ColorPalette colorPalette;

    public event Action<Color>? ZombieMarkerColorChangeCallback;

    public Color MarkerColor
    {
        get;
        set
        {
            field = value;
            // Raised even when the colour is the same, and after the field is set, so a handler
            // that reads the property gets the new value.
            ZombieMarkerColorChangeCallback?.Invoke(value);
        }
    } = Color.Red;

    /// <summary>
    /// FindPurpose doesn't yield DailyQuest, so that colour needs a direct call.
    /// </summary>
    public void ChangeColor(UnitPurposeType purpose) => MarkerColor = purpose switch
    {
        UnitPurposeType.Quest => colorPalette.Gold,
        UnitPurposeType.DailyQuest => colorPalette.OrangeDark,
        UnitPurposeType.MiniBoss => colorPalette.Violet,
        UnitPurposeType.Animal => colorPalette.GreenLighter,
        _ => colorPalette.Red,
    };

    public void UpdateColor() => ChangeColor(FindPurpose());

    protected override void OnStart() => mapAgent.Enabled = true;

    protected override void OnSpawned()
    {
        UpdateColor();
        QuestsManager.Current?.OnActivateQuestStepsChange += OnActivateQuestStepsChange;
    }

    protected override void OnDespawned() => QuestsManager.Current?.OnActivateQuestStepsChange -= OnActivateQuestStepsChange;

    /// <summary>
    /// This drops the subscribers, so an icon must run its Setup again to follow later colours.
    /// </summary>
    protected override void OnDisable() => ZombieMarkerColorChangeCallback = null;

    private void OnActivateQuestStepsChange(StoryQuestStep? step) => UpdateColor();

    private UnitPurposeType FindPurpose()
    {
        // The order ranks the purposes: a wanted animal counts as Quest, not Animal. Without a
        // spawner, only the animal check is left.
        if (GetInParents<EnemyInstantationData>() is { Spawner: { } spawner })
        {
            if (QuestsManager.Current?.IsQuestStepInProgress(GetInParents<QuestKillTarget>()?.questStep) == true
                || GenericKillQuestController.ContainsSpawner(spawner)
                || spawner.Get<BossMarkerUpdater>() is { AreBossesWanted: true })
            {
                return UnitPurposeType.Quest;
            }

            if (spawner.Get<BossRandomSpawnerBasedOnPoints>() is not null)
                return UnitPurposeType.MiniBoss;
        }

        return GetInParents<EnemyStats>() is { isAnimal: true } ? UnitPurposeType.Animal : UnitPurposeType.Normal;
    }
}
