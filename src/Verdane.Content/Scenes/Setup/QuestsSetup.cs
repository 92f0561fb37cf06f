/*
 * Adds quests, tutorials, people and the rewards tied to them. Boot makes the controllers that
 * serve the whole program, Menu the quest lists and the daily gift, and Map the quest managers and
 * the people of the island. Link then ties the daily gift to the lobby's first page, or finishes
 * the quests and tutorials of a map, since both need screens that other areas have added.
 */
namespace Verdane.Content.Scenes;

/// <summary>Quests, people and tutorials.</summary>
internal sealed class QuestsSetup : AreaSetup
{
    public override void Boot(SceneDraft scene)
    {
        scene.Add(new TutorialCompletionController());
        scene.Add(new TalkManager());
        scene.Add(new DailyQuestsController { dailyQuests = DailyQuests.All, dailyQuestsRewardsSettings = DailyQuests.Rewards });
        // This goes on the record's object, which SessionSetup has made by now, because rewards
        // are also earned in the main menu. Story and PvP characters start with different kits.
        scene.PlayerRecord.Add(new RewardsController
        {
            levelUpRewards = StartingKits.LevelUp,
            startingItems = [new(CharacterSaveType.Story, StartingKits.Story), new(CharacterSaveType.PVP, StartingKits.Pvp)],
            excludedRewardsWhenNoVoiceChat = [StartingKits.WalkieTalkie],
        });
    }

    public override void Menu(SceneDraft scene)
    {
        var references = scene.Add(new MainMenuReferencesContainer { QuestsList = Campaign.All, GenericQuestList = Errands.All });
        references.Object.Add(new ActiveQuestsStepsConverter { referencesContainer = references });
        LoginRewardWindow.Add(scene.Child("Daily gift"));
    }

    public override void Map(SceneDraft scene, BuiltIsland island)
    {
        KeyPadWindow.Add(scene);
        QuestManagers.Add(scene);
        StandingPeople.Add(scene);
        Campers.Add(scene);
        SideActivities.Add(scene);
    }

    public override void Link(SceneDraft scene)
    {
        if (scene.Name == SceneName.MainMenu)
        {
            // A day may have passed, or another survivor been chosen, whose gift is due ten minutes after the last one was shown. It waits
            // for whatever else covers the first page.
            var (firstPage, gift) = (scene.Find<LobbyMainView>().Require<ComponentLifecycleEvents>(), scene.Find<DailyRewardController>());
            firstPage.OnEnableEvent += gift.ActivateNewRewardWithDelay;
            // Hiding the page stops the gift's routines, and each showing calls for the delay
            // again, so the gift does not come up over another page.
            firstPage.OnDisableEvent += _ => gift.StopRoutines();
            // The instance is looked up when the page is shown, not while the scene is being
            // built. Boot has added that controller.
            firstPage.OnEnableEvent += static () => DailyQuestsController.Instance.RenewIfDue();
        }

        if (!scene.IsMap)
            return;

        QuestManagers.Link(scene);
        SideActivities.Link(scene);
        scene.FrontEnd.AddTutorial(scene);
        scene.Add(PopupTutorials.AfterQuests()).Object.Add(PopupTutorials.AtSteps());
        // MenusSetup assigns the popup list whole during Map, so the tutorial window can go in
        // only now; put in earlier, it would be lost. It takes the first place and moves the
        // others down by one.
        scene.Find<PopupWindowsManager>().popupWindows.Insert(0, TutorialScreens.Window(scene.Child("TutorialWindow")));
        scene.Find<MenuFrame>().Add(TutorialScreens.Guide());
    }
}
