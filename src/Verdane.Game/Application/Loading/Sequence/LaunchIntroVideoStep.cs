/*
 * Initialize settles whether the film is due; a step marked completed there raises no event and is
 * passed over when the controller looks for the next one. Otherwise Run completes once the film
 * reports its result.
 */
namespace Verdane.Game.Application;

/// <summary>Plays the intro on a story character's first visit.</summary>
public sealed class LaunchIntroVideoStep : MapInitializationStep
{
    [Wired] internal Film introClip;

    public override void Initialize() => IsCompleted =
        !PlayerSaveController.CurrentPlayerSave.IsFirstLaunch
        || PlayerSaveController.CurrentPlayerSave.IsPvp
        || GlobalSettings.applicationSettings.SkipVideoIntro;

    public override void Run() => HUDManager.Instance.ShowFilm(introClip, result =>
    {
        AnalyticsController.OnIntroWideoWatched(result);
        Complete();
    });
}
