namespace Verdane.Content.FrontEnds.Vr;

/// <summary>The game from the player's own eyes.</summary>
internal sealed class VrFrontEnd : FrontEnd
{
    public static readonly VrFrontEnd Instance = new();

    public override string Family => "vr";

    public override ApplicationSettingsData Settings { get; } = BuildSettings.For("Vr", TargetPlatform.SteamVR);

    public override void Boot(SceneDraft scene) => scene.Add(new XRApplicationsSetup());

    public override void Prepare() => PracticeYard.WearGround();

    public override void Map(SceneDraft scene, BuiltIsland island)
    {
        VrCamera.Add(scene);
        PracticeYard.Add(scene);
    }

    public override void AddHud(SceneDraft scene) => VrHud.Add(scene);

    public override void Player(PlayerDraft player) => VrPlayer.Add(player);
}
