namespace Verdane.Game.Hud;

/// <summary>Tells the angler to strike, for the moment in which a fish can be hooked.</summary>
public sealed class BitePrompt : Component
{
    [Wired] internal SceneObject prompt;
    [Wired] internal IGUIPositionController positionController;

    protected override void OnFrame()
    {
        var angler = PlayerIdentity.LocalPlayerInstance;
        prompt.SetActive(angler?.Get<IAngler>() is { HasBite: true });
        if (prompt.IsActive)
            positionController.Place(angler!.MovementTransformRoot);
    }
}
