/*
 * Adds the heads-up display, its notifications and the control icons, and joins them to parts that
 * other areas own. Boot, Menu and Map create components, while Link and LinkPlayer fill in
 * references once every area has had its turn. Menu and Map already look up a few parts, which
 * works only because the areas that add them come earlier in GameAreas.
 */
namespace Verdane.Content.Scenes;

/// <summary>The heads-up display.</summary>
internal sealed class HudSetup : AreaSetup
{
    public override void Boot(SceneDraft scene)
    {
        scene.Add(new NotificationManagerScene());
        scene.Add(ControlIcons.Sheets(scene.FrontEnd));
    }

    public override void Menu(SceneDraft scene)
    {
        scene.Add(ControlIcons.Formatter());
        ScreenEffects.AddController(scene.Child("ScreenEffects"));
        // The multiplayer button must be in the scene by now, as Find throws rather than leaving
        // the mediator without one.
        Notifications.Add(scene, new MainMenuNotificationMediator { enterMultiplayer = scene.Find<EnterMultiplayerButton>() });
    }

    public override void Map(SceneDraft scene, BuiltIsland island)
    {
        scene.Add(ControlIcons.Formatter());
        scene.Add(new CloseQuarters());
        scene.FrontEnd.AddHud(scene);
        ScreenEffects.AddToMap(scene);
        scene.FrontEnd.AddUnitPanels(scene.Child("UnitPanels"));
        scene.Find<HUDManager>().announcements = Notifications.Add(scene, new GameplayNotificationMediator());
        QuestLogScreen.Add(scene.Find<MenuFrame>());
        CampfireWindow.Add(scene);
        scene.Add(new WeaponNotificationsController { listOfWeapons = GameItems.Weapons });
    }

    public override void Link(SceneDraft scene)
    {
        if (scene.Name == SceneName.MainMenu)
            QuestPanels.AddToLobby(scene);
        if (!scene.IsMap)
            return;

        // Chat is optional: with no RelayChatUI in the scene this stays null, where Find would
        // throw.
        scene.Find<HUDManager>().relayChatUI = scene.FindAll<RelayChatUI>().FirstOrDefault();

        // The HUD's menu button sums up the badges of the menu's tabs, but for the backpack's, which every find lights.
        var frame = scene.Find<MenuFrame>();
        // A view without a tab, or a tab without a notification node, is passed over, so a front
        // end may leave some out.
        foreach (var view in Enum.GetValues<MenuViewType>().Where(view => view != MenuViewType.Inventory))
            frame.TabOf(view)?.Get<NotificationNode>()?.SetParentNode(frame.Badge);
    }

    /// <summary>
    /// This waits for LinkPlayer so that the controller and the damage reductor are found whichever
    /// area added them.
    /// </summary>
    public override void LinkPlayer(PlayerDraft player) => player.Walker.Add(new BlockEffect
    {
        playerController = player.Find<PlayerController>(),
        damageReductorPlayer = player.Find<DamageReductor>(),
        blockLocalizationKey = "Hud_Blocked",
        textColor = Theme.Info,
    });
}
