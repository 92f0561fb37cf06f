using Verdane.Game.Pellam;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>The game from the player's own eyes, with two physics hands.</summary>
internal sealed class VrFrontEnd : FrontEnd
{
    public static readonly VrFrontEnd Instance = new();

    public override string Family => "vr";

    public override ApplicationSettingsData Settings { get; } = BuildSettings.For("Vr", TargetPlatform.OculusQuest);

    public override UserGameSettingsDefaultValues UserDefaults { get; } = new() { LimitFpsAsDefault = false, WeaponHolster = true, PlayerModel = true };

    public override Fittings Fittings { get; } = new VrFittings();

    public override void Prepare() => PracticeYard.WearGround();

    public override void Boot(SceneDraft scene)
    {
        scene.Add(new XRApplicationsSetup());
        XrManagers.Add(scene);
    }

    public override void Menu(SceneDraft scene) => scene.Add(new PLMInputModule());

    public override void Map(SceneDraft scene, BuiltIsland island)
    {
        scene.Add(new PLMInputModule());
        HeadsetCamera.Add(scene);
        HeldGuns.AddBullets(scene);
        PracticeYard.Add(scene);
    }

    public override void Link(SceneDraft scene)
    {
        if (scene.Name == SceneName.MainMenu)
            MenuVisitor.Add(scene);
    }

    public override void AddHud(SceneDraft scene) => VrHud.Add(scene);

    public override void Player(PlayerDraft player) => VrPlayerFrame.Add(player);

    public override void LinkPlayer(PlayerDraft player) => VrPlayerFrame.Link(player);

    /// <summary>What hides the world while it changes has to hide it all.</summary>
    public override void PlaceWindow(UiCanvas canvas) => canvas.PrefersBoard = canvas.Order < LoadingScreens.Order - 1;
}
