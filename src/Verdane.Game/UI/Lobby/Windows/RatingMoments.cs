using static Verdane.Game.UI.ApplicationRatingWindowShowCase;

namespace Verdane.Game.UI;

/// <summary>Tells the rating window of the player's milestones, so that it can ask back in the main menu.</summary>
public sealed class RatingMoments : Component
{
    private PlayerCharacterSave? save;

    protected override void OnEnable()
    {
        PlayerSaveController.PlayerCharacterChanged += FollowCharacter;
        TrainingController.OnTrainingStarted += OnTrainingStarted;
        ItemPieceTrigger.OnItemPickUp += OnLootBoxOpened;
        FollowCharacter();
    }

    protected override void OnDisable()
    {
        PlayerSaveController.PlayerCharacterChanged -= FollowCharacter;
        TrainingController.OnTrainingStarted -= OnTrainingStarted;
        ItemPieceTrigger.OnItemPickUp -= OnLootBoxOpened;
        Follow(null);
    }

    private static void OnTrainingStarted() => ApplicationRatingWindow.ShowWindowWhenInMenu(TrainingStart);

    private static void OnLootBoxOpened(ChestController box) => ApplicationRatingWindow.ShowWindowWhenInMenu(OpenLootbox);

    private void FollowCharacter() => Follow(PlayerSaveController.HasPlayerCharacterLoaded ? PlayerSaveController.CurrentPlayerSave : null);

    private void Follow(PlayerCharacterSave? character)
    {
        save?.OnLevelUpEvent -= OnLevelUp;
        save?.OnCompletedQuestAdded -= OnQuestCompleted;
        save?.OnCurrencySpent -= OnCurrencySpent;
        save = character;
        save?.OnLevelUpEvent += OnLevelUp;
        save?.OnCompletedQuestAdded += OnQuestCompleted;
        save?.OnCurrencySpent += OnCurrencySpent;
    }

    private void OnLevelUp() => ApplicationRatingWindow.ShowWindowWhenInMenu(save?.Level switch
    {
        5 => ReachLevel5,
        10 => ReachLevel10,
        _ => DoNotShow,
    });

    private void OnQuestCompleted(int questId) => ApplicationRatingWindow.ShowWindowWhenInMenu(save?.CompletedQuests.Count switch
    {
        1 => Tutorial,
        2 => SecondQuest,
        _ => DoNotShow,
    });

    private void OnCurrencySpent(SpendingType type, int amount) => ApplicationRatingWindow.ShowWindowWhenInMenu(type switch
    {
        SpendingType.clothesBasic or SpendingType.clothesPremium => FirstOutfitBuy,
        SpendingType.weapon when PlayerSaveController.IsTutorialCompleted => UnlockWeaponAfterTutorial,
        _ => DoNotShow,
    });
}
