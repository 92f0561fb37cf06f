namespace Verdane.Game.Hud;

/// <summary>Words that a prompt does without in a fight, which they would cover.</summary>
public sealed class PromptDetails : Component
{
    [Wired] internal SceneObject details;

    protected override void OnFrame() => details.SetActive(!CloseQuarters.IsFighting);
}
