namespace Verdane.Game.World;

/// <summary>A way that stays barred until a step of the story opens it. Friends who are not as far may then follow.</summary>
public abstract class StoryBarrier : NetComponent
{
    [Wired] internal StoryQuestStep openingStep;

    /// <summary>Keeps enemies from walking through what bars the way.</summary>
    [Wired] internal WalkObstacle obstacle;

    protected override void OnStart()
    {
        if (RoomSettingsController.Instance.IsRoomPVP || QuestsManager.Instance.IsQuestStepCompleted(openingStep))
        {
            OpenUp(isInView: false);
            return;
        }

        openingStep.OnCompleted += Unbar;
        Bar();
    }

    protected override void OnDestroy() => openingStep.OnCompleted -= Unbar;

    protected virtual void Bar() => obstacle.Enabled = true;

    protected virtual void OpenUp(bool isInView) => obstacle.Enabled = false;

    private void Unbar()
    {
        openingStep.OnCompleted -= Unbar;
        OpenUp(isInView: true);
    }
}
