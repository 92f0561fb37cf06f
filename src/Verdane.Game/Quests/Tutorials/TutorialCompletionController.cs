namespace Verdane.Game.Quests;

/// <summary>Whether the player has no more need of the tutorial's own scene. A duel has no lessons.</summary>
public class TutorialCompletionController : SceneSingleton<TutorialCompletionController>, IAutoCreateSingleton
{
    public virtual bool IsTutorialCompleted => RoomSettingsController.Instance.IsRoomPVP || PlayerSaveController.IsTutorialCompleted;

    protected override bool DontDestroySingletonOnLoad => true;
}
