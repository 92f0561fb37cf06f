/*
 * Sets up collision layers and input once, in the boot scene, for the front end's own bindings and
 * icons.
 */
namespace Verdane.Content.Scenes;

/// <summary>The actions that the player can take, and what they are bound to.</summary>
internal sealed class InputSetup : AreaSetup
{
    public override void Boot(SceneDraft scene)
    {
        CollisionLayers.Apply();
        var input = scene.Add(new InputController { extraBindings = scene.FrontEnd.Bindings });
        // The switcher takes the controller's action asset straight after Add, so the controller
        // has to come first and have its actions ready by then.
        scene.Add(new VRInputSchemeSwitcher
        {
            input = input.ControllsActions.asset,
            rightHandScheme = "VR",
            leftHandScheme = "VR",
            rightMovementScheme = "Continuous Move",
            leftMovementScheme = "Continuous Move",
            devScheme = "Dev",
        });
        scene.Add(KeySprites.Switcher(scene.FrontEnd));
    }
}
