/*
 * Makes the game tools and the notification preview, and lays out the page whose buttons call
 * them. DevelopmentSetup calls this for maps only, where the scene is searched for the
 * notification mediator that the preview needs.
 */
namespace Verdane.Development;

/// <summary>What to have in the game, and what not.</summary>
internal static class GamePage
{
    public static void Add(DevPanel panel, SceneDraft scene)
    {
        // The switch is made here because it is needed twice: the tools fill it and listen to it,
        // and the page shows it in the frame rate row.
        var game = new DevGameTools { tutorialList = PopupTutorials.All, fpsLimitsSwitch = Ui.Options().Named("FrameRate") };
        var preview = panel.Root.Add(new NotificationPreview
        {
            notificationController = scene.Find<GameplayNotificationMediator>(),
            notificationExampleItems = [GameItems.Apple, GameItems.Bandage, GameItems.Scrap],
        });
        panel.Page(
            "Game",
            Icons.Settings,
            Ui.Tools(
                "Off and on",
                Ui.Command("Disable Enemy Spawners", game.ToggleSpawners).Named("Spawners").Part(out game.toggleSpawnersButtonText),
                Ui.Commands(
                    Ui.Command("Hunger and thirst", game.SwitchPlayersNeeds),
                    Ui.Command("Signposts", game.SetFastTravelVisibility),
                    Ui.Command("The HUD", game.ToggleUI))),
            Ui.Tools("Know it all", Ui.Commands(
                Ui.Command("All signposts", game.AddAllPlacesAsKnown),
                Ui.Command("All guides", game.UnlockAllTutorials))),
            Ui.Tools("Notifications", Ui.Commands(
                Ui.Command("Finds", preview.ShowItems),
                Ui.Command("Needs", preview.ShowNeeds))),
            Ui.Tools(
                "Settings",
                Ui.Row(Ui.Small(Ui.Literal("Frame rate")).Width(74), game.fpsLimitsSwitch.Grow()),
                Ui.Command("Forget all settings", game.ClearPlayerPrefsy)));
        // Comes after the page, since building the spawner button sets the tools'
        // toggleSpawnersButtonText, the last of their wired fields.
        panel.Root.Add(game);
    }
}
