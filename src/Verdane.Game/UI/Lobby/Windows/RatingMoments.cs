/*
 * Turns game events into rating moments and passes them to ApplicationRatingWindow, which decides
 * whether they count. Training and item pickup are static events, while level, quest and spending
 * events belong to a character's save and are attached through CharacterSubscription. Events that
 * are no milestone are passed on as DoNotShow, which leaves an earlier request in place.
 */
using static Verdane.Game.UI.ApplicationRatingWindowShowCase;

namespace Verdane.Game.UI;

/// <summary>Tells the rating window of the player's milestones, so that it can ask back in the main menu.</summary>
public sealed class RatingMoments : Component
{
    private CharacterSubscription? character;

    private static PlayerCharacterSave Save => PlayerSaveController.CurrentPlayerSave;

    protected override void OnEnable()
    {
        character = new CharacterSubscription(Follow, Leave);
        TrainingController.OnTrainingStarted += OnTrainingStarted;
        ItemPieceTrigger.OnItemPickUp += OnLootBoxOpened;
    }

    /// <summary>
    /// Must mirror OnEnable. The static events outlast this component, so a handler left behind
    /// would run twice after the next enable.
    /// </summary>
    protected override void OnDisable()
    {
        character?.Dispose();
        TrainingController.OnTrainingStarted -= OnTrainingStarted;
        ItemPieceTrigger.OnItemPickUp -= OnLootBoxOpened;
    }

    private static void OnTrainingStarted() => ApplicationRatingWindow.ShowWindowWhenInMenu(TrainingStart);

    private static void OnLootBoxOpened(ChestController box) => ApplicationRatingWindow.ShowWindowWhenInMenu(OpenLootbox);

    private static void Follow(PlayerCharacterSave save)
    {
        save.OnLevelUpEvent += OnLevelUp;
        save.OnCompletedQuestAdded += OnQuestCompleted;
        save.OnCurrencySpent += OnCurrencySpent;
    }

    /// <summary>
    /// Has to remove exactly what Follow adds, or a character that was left would go on reporting.
    /// </summary>
    private static void Leave(PlayerCharacterSave save)
    {
        save.OnLevelUpEvent -= OnLevelUp;
        save.OnCompletedQuestAdded -= OnQuestCompleted;
        save.OnCurrencySpent -= OnCurrencySpent;
    }

    /// <summary>
    /// Only the exact levels count: reaching 5 or 10 gives a moment, 6 gives none.
    /// </summary>
    private static void OnLevelUp() => ApplicationRatingWindow.ShowWindowWhenInMenu(Save.Level switch
    {
        5 => ReachLevel5,
        10 => ReachLevel10,
        _ => DoNotShow,
    });

    /// <summary>
    /// Goes by the number of completed quests, not by questId: the first counts as the tutorial,
    /// whichever quest it was.
    /// </summary>
    private static void OnQuestCompleted(int questId) => ApplicationRatingWindow.ShowWindowWhenInMenu(Save.CompletedQuests.Count switch
    {
        1 => Tutorial,
        2 => SecondQuest,
        _ => DoNotShow,
    });

    /// <summary>
    /// A weapon bought before the tutorial is completed fails the guard and falls through to
    /// DoNotShow.
    /// </summary>
    private static void OnCurrencySpent(SpendingType type, int amount) => ApplicationRatingWindow.ShowWindowWhenInMenu(type switch
    {
        SpendingType.clothesBasic or SpendingType.clothesPremium => FirstOutfitBuy,
        SpendingType.weapon when PlayerSaveController.IsTutorialCompleted => UnlockWeaponAfterTutorial,
        _ => DoNotShow,
    });
}
