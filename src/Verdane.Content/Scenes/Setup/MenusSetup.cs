/*
 * Builds the popups and the menus of each scene. Boot has only a message and a loading popup,
 * while the main menu and the map both start from AddShared and then add popups and screens of
 * their own. Each scene gets its own set of windows, so a popup meant for both belongs in
 * AddShared, and one for a single scene in Menu or Map.
 */
namespace Verdane.Content.Scenes;

/// <summary>The main menu, the in-game menu and popups.</summary>
internal sealed class MenusSetup : AreaSetup
{
    public override void Boot(SceneDraft scene)
    {
        // Add returns the component, so the list is set on the very manager that was just added,
        // whose windows are then built as root objects.
        scene.Add(scene.FrontEnd.Screens.NewPopups()).popupWindows =
            [MessagePopups.Message(scene.Child("Message")), MessagePopups.Loading(scene.Child("LoadingPopup"))];
        NewsScreens.AddTerms(scene);
    }

    public override void Menu(SceneDraft scene)
    {
        AddShared(scene);
        scene.AddPopup(MessagePopups.DeleteConfirmation(scene.Child("DeleteConfirmation")));
        scene.AddPopup(MessagePopups.TutorialMessage(scene.Child("TutorialMessage")));
        MainMenuScreen.Add(scene);
        NewsScreens.AddRating(scene.Child("Rating"));
        NewsScreens.AddGifts(scene.Child("Gifts"));
    }

    public override void Map(SceneDraft scene, BuiltIsland island)
    {
        AddShared(scene);
        scene.AddPopup(MessagePopups.TutorialHint(scene.Child("TutorialHint")));
        // SessionSetup adds the PlayerListController in its own Map, which runs earlier; were the
        // areas swapped, Find would throw here.
        scene.AddPopup(PlayerListPopup.Build(scene.Child("PlayerList"), scene.Find<PlayerListController>()));
        scene.FrontEnd.Screens.AddWindows(scene);
        InGameMenu.Add(scene);
    }

    private static void AddShared(SceneDraft scene)
    {
        var popups = scene.Child("Popups");
        // Here the manager sits on the Popups object and its windows are children of it, unlike in
        // Boot. The list is assigned whole, so anything that other code inserts must come after
        // this.
        popups.Add(scene.FrontEnd.Screens.NewPopups()).popupWindows =
        [
            MessagePopups.Message(popups.Child("Message")),
            MessagePopups.InfoLabel(popups.Child("InfoLabel")),
            MessagePopups.Notification(popups.Child("Notification")),
            MessagePopups.Cutscene(popups.Child("Cutscene")),
            RewardPopups.Sell(popups.Child("Sell")),
            RewardPopups.WeaponDuplicate(popups.Child("WeaponDuplicate")),
            RewardPopups.DropChances(popups.Child("DropChances")),
            RewardPopups.Bonus(popups.Child("Bonus")),
            RewardPopups.DailyExtra(popups.Child("DailyExtra")),
            KeyboardPopup.Build(popups.Child("Keyboard")),
        ];
        scene.Add(new RatingMoments());
        MenuStages.Add(scene.Child("Stages"));
    }
}
