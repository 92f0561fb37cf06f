namespace Verdane.Game.Hud;

/// <summary>Words that the HUD does without in a fight, which they would cover.</summary>
public sealed class PromptDetails : Component
{
    internal List<SceneObject> details = [];

    protected override void OnFrame()
    {
        foreach (var detail in details)
            detail.SetActive(!CloseQuarters.IsFighting);
    }
}
