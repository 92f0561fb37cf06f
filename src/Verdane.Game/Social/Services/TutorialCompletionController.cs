namespace Verdane.Game.Social;

/// <summary>Whether the separate tutorial scene is behind the player. This build teaches on the island, so it always is.</summary>
public class TutorialCompletionController : SceneSingleton<TutorialCompletionController>, IAutoCreateSingleton
{
    public virtual bool IsTutorialCompleted => true;

    protected override bool DontDestroySingletonOnLoad => true;
}
