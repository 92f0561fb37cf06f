namespace Verdane.Game.Quests;

/// <summary>Removes what only a lesson needs, for a character who has finished that lesson. A duel has no lessons.</summary>
public sealed class TutorialPartDestroyer : Component
{
    internal TutorialProgressionState tutorialState;

    protected override void OnCreate() => DestroyIfCompleted();

    private void DestroyIfCompleted()
    {
        if (RoomSettingsController.Current is { IsRoomPVP: true } || TutorialProgress.IsCompleted(tutorialState))
            Object.Destroy();
    }
}
