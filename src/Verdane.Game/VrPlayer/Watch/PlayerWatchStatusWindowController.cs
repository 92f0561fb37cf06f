/*
 * Fills the watch window from the character's save, the quests and the PVP kill counter.
 * SetupValues picks the story or the PVP layout and writes its values once; SubscribeEvents then
 * ties the same Show methods to the events that report changes. The character field holds the
 * subscription to the save and also marks that the events are wired. UnsubscribeEvents clears it,
 * and runs on disable too, so the window has to be refreshed again afterwards.
 */
namespace Verdane.Game.VrPlayer;

/// <summary>The window over the watch: level, money and what the story asks for, or a PVP character's kills.</summary>
public sealed class PlayerWatchStatusWindowController : Component
{
    /// <summary>
    /// The smallest goal that is worth a count. A step with a goal of 1 leaves the progress empty,
    /// while 2 done out of 5 reads "2/5".
    /// </summary>
    private const int LeastCounted = 2;

    [Wired] internal Gauge experienceFillBar;
    [Wired] internal Label levelValueText;
    [Wired] internal Label moneyBalanceText;
    [Wired] internal Label questDescriptionText;
    [Wired] internal Label questProgressText;
    [Wired] internal Gauge zombiesKilledFillBar;
    [Wired] internal Label zombiesKilledCountText;
    [Wired] internal LocalizedLabelFormatted playersKilledCountText;

    /// <summary>What is shown only of a story character, and only of a PVP one.</summary>
    internal List<SceneObject> storyParts = [];
    internal List<SceneObject> pvpParts = [];

    private CharacterSubscription? character;

    /// <summary>
    /// Needs both the save and a living counter. A PVP save without a counter gets the story
    /// layout, so code behind this check can use the counter's Instance.
    /// </summary>
    private static bool IsPvP => Save.IsPvp && PVPKillsCounter.Current is not null;

    private static PlayerCharacterSave Save => PlayerSaveController.CurrentPlayerSave;

    /// <summary>Shows everything, and keeps it up to date until told to stop.</summary>
    public void Refresh()
    {
        // The events report only later changes, so without this first pass the labels would keep
        // old text until something changed.
        SetupValues();
        SubscribeEvents();
    }

    public void SetupValues()
    {
        storyParts.ForEach(part => part.SetActive(!IsPvP));
        pvpParts.ForEach(part => part.SetActive(IsPvP));
        if (IsPvP)
        {
            ShowZombieKills();
            ShowPlayerKills();
            return;
        }

        ShowExperience();
        // ShowMoney takes the balance as an argument because the currency event hands it over, so
        // the first showing has to read it from the save.
        ShowMoney(Save.CurrencyBasic);
        ShowQuest();
    }

    public void SubscribeEvents()
    {
        // A second call would otherwise add each handler again. It also means that the choice of
        // PVP events below holds until UnsubscribeEvents has run.
        if (character is not null)
            return;
        character = new CharacterSubscription(Follow, Unfollow);
        QuestsManager.Instance.OnQuestStepUpdate += ShowQuestStep;
        QuestsManager.Instance.OnActivateQuestStepsChange += ShowQuestStep;
        if (!IsPvP)
            return;
        PVPKillsCounter.Instance.PlayersKillStreakChanged += ShowPlayerKills;
        PVPKillsCounter.Instance.ZombieKilled += ShowZombieKills;
        PvpSkillsManager.ZombiesToKillChanged += ShowZombieKills;
    }

    /// <summary>
    /// Can be called at any time, also twice, because removing a handler that was not added does
    /// nothing. For that reason the PVP handlers are removed without asking IsPvP, whose answer may
    /// have changed since they were added. Current is used with a null check because the managers
    /// may already be gone.
    /// </summary>
    public void UnsubscribeEvents()
    {
        character?.Dispose();
        character = null;
        QuestsManager.Current?.OnQuestStepUpdate -= ShowQuestStep;
        QuestsManager.Current?.OnActivateQuestStepsChange -= ShowQuestStep;
        PVPKillsCounter.Current?.PlayersKillStreakChanged -= ShowPlayerKills;
        PVPKillsCounter.Current?.ZombieKilled -= ShowZombieKills;
        PvpSkillsManager.ZombiesToKillChanged -= ShowZombieKills;
    }

    protected override void OnDisable() => UnsubscribeEvents();

    /// <summary>
    /// Has to mirror Unfollow. An event added here but not removed there would let a save that is
    /// no longer followed go on writing to this window.
    /// </summary>
    private void Follow(PlayerCharacterSave save)
    {
        save.OnExpChangedEvent += ShowExperience;
        save.OnLevelUpEvent += ShowExperience;
        save.OnCurrencyBasicChangedEvent += ShowMoney;
    }

    private void Unfollow(PlayerCharacterSave save)
    {
        save.OnExpChangedEvent -= ShowExperience;
        save.OnLevelUpEvent -= ShowExperience;
        save.OnCurrencyBasicChangedEvent -= ShowMoney;
    }

    /// <summary>
    /// Serves both the experience and the level event, since a new level changes the number and the
    /// bar together.
    /// </summary>
    private void ShowExperience()
    {
        experienceFillBar.Value = LevelFunction.GetCurrentCharacterLevelPercentage();
        levelValueText.Text = $"{Save.Level}";
    }

    private void ShowMoney(int balance) => moneyBalanceText.Text = $"{balance}";

    /// <summary>
    /// The step that changed is ignored, because the window shows the first active step, which may
    /// be another one.
    /// </summary>
    private void ShowQuestStep(StoryQuestStep step) => ShowQuest();

    private void ShowQuest()
    {
        var quests = QuestsManager.Instance;
        var step = quests.GetFirstActiveStep();
        questDescriptionText.Text = step is null ? quests.GetNoQuestsInfo() : quests.GetActiveQuestStepInfo(step).GetStoryQuestStepName();
        // The pattern also fails when there is no step, so progress is asked only for a real one
        // and the text is emptied otherwise.
        questProgressText.Text = step is { ProgressToComplete: >= LeastCounted and var goal }
            ? $"{quests.GetActiveStepProgress(step)}/{goal}"
            : "";
    }

    private void ShowZombieKills()
    {
        var (killed, needed) = (PVPKillsCounter.Instance.ZombiesKilled, PvpSkillsManager.ZombiesToKillForSkillPoint);
        zombiesKilledCountText.Text = $"{killed}/{needed}";
        // The cast comes before the division, which keeps the fraction: 3 of 10 fills 0.3 of the
        // bar, where whole numbers would give 0.
        zombiesKilledFillBar.Value = (float)killed / needed;
    }

    private void ShowPlayerKills() => playersKilledCountText.SetInTextValues(PVPKillsCounter.Instance.PlayersKillStreak);
}
