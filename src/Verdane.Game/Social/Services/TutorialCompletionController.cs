namespace Verdane.Game.Social;

/// <summary>Whether the player has no more need of the tutorial's own scene.</summary>
public class TutorialCompletionController : SceneSingleton<TutorialCompletionController>, IAutoCreateSingleton
{
    public virtual bool IsTutorialCompleted => PlayerSaveController.IsTutorialCompleted;

    protected override bool DontDestroySingletonOnLoad => true;
}
