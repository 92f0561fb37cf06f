/*
 * Prepares network identity, collision layers and input at boot, then the camera, homestead,
 * arrows and HUD on the map. The player is built in two steps: Player adds the frame, and
 * LinkPlayer adds the parts.
 */
namespace Verdane.Content.Scenes;

/// <summary>The top-down front-end.</summary>
internal sealed class TopDownSetup : AreaSetup
{
    public override void Boot(SceneDraft scene)
    {
        // PC and phone meet in the same rooms.
        NetSettings.FrontEnd = "top-down";
        CollisionLayers.Apply();
        // Made before the switcher, which works on this controller's action asset. Any build kind
        // but Pc gets the phone bindings.
        var input = scene.Add(new InputController
        {
            extraBindings = scene.Build == BuildKind.Pc ? BuildBindings.Desktop : BuildBindings.Phone,
        });
        scene.Add(new VRInputSchemeSwitcher
        {
            input = input.ControllsActions.asset,
            rightHandScheme = "VR",
            leftHandScheme = "VR",
            rightMovementScheme = "Continuous Move",
            leftMovementScheme = "Continuous Move",
            devScheme = "Dev",
        });
        scene.Add(KeySprites.Switcher(scene.Build));
    }

    public override void Map(SceneDraft scene, BuiltIsland island)
    {
        CameraRig.Add(scene);
        Homestead.Add(scene, island);
        scene.Add(new ArrowsPoolController());
        TopDownHud.Add(scene);
    }

    public override void Player(PlayerDraft player) => PlayerFrame.Add(player);

    public override void LinkPlayer(PlayerDraft player) => new PlayerParts(player).AddAll();
}
