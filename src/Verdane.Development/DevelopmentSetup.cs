namespace Verdane.Development;

/// <summary>
/// All that a development build has beyond a release. Each topic has a folder here, and hangs its things on the game in one of these
/// methods, whichever suits it: those of <see cref="AreaSetup"/> for the shared scenes and the player, and scenes of its own.
/// </summary>
internal sealed class DevelopmentSetup : DevelopmentKit
{
    public override ItemsCollection Catalogue => DevGun.Catalogue;

    public override IEnumerable<SceneDefinition> Scenes(FrontEnd frontEnd) =>
        [.. DevelopmentStarts.Scenes(frontEnd), TestMap.Define(frontEnd)];

    public override void Link(SceneDraft scene)
    {
        if (scene.IsBoot)
        {
            DevelopmentStarts.AddTestMap(scene);
            return;
        }

        if (scene.Name == SceneName.DevTest)
            TestMap.Add(scene);

        // The panel's pages, in the order of their tabs.
        var panel = DevPanel.Add(scene);
        var recording = Recorders.Add(panel.Root.Child("Recorders"));
        if (scene.IsMap)
        {
            BodyPage.Add(panel);
            MovementPage.Add(scene, panel, recording);
            TravelPage.Add(panel);
            WorldPage.Add(panel);
            GamePage.Add(panel, scene);
            QuestPage.Add(panel);
            ItemPage.Add(panel);
            WeaponPage.Add(panel, DevFittings.Of(scene.FrontEnd).GunTools());
            SkillPage.Add(panel);
            BonusPage.Add(panel);
            DevFittings.Of(scene.FrontEnd).AddPages(panel);
        }

        GrowthPage.Add(panel);
        SpendingPage.Add(panel);
        AccountPage.Add(panel);
        if (scene.IsMap)
            DevelopmentCameras.AddPage(scene, panel);
        RoomsPage.Add(panel);
        PerformancePage.Add(scene, panel, recording);

        WheelKeys.Add(scene);

        // For those without a keyboard.
        var caption = Ui.Literal("Developer tools");
        if (scene.Name == SceneName.MainMenu)
            scene.Find<LobbyRail>().Add(caption, Icons.Craft, panel.Open);
        else
            scene.Find<MenuFrame>().BottomBar.Holding(Ui.Button(caption, Icons.Craft).OnClick(panel.Open));
    }

    public override void LinkPlayer(PlayerDraft player) => DevFittings.Of(player.FrontEnd).AddToPlayer(player);
}
