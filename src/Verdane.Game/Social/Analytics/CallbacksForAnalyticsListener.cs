/*
 * Follows the current character and passes its level-ups to AnalyticsController. OnStart
 * subscribes to character changes, and AddCallbacks moves the level-up handler to the new
 * character each time. Pausing and destruction flush LocalAnalyticsService, whose events otherwise
 * wait in memory for a full batch.
 */
namespace Verdane.Game.Social;

/// <summary>Reports the level-ups of whichever character is current, and flushes the service when the game pauses or ends.</summary>
public sealed class CallbacksForAnalyticsListener : SceneSingleton<CallbacksForAnalyticsListener>
{
    private PlayerCharacterSave? character;
    private int lastPlayerLevel = -1;

    protected override bool DontDestroySingletonOnLoad => true;

    protected override void OnStart()
    {
        if (PlayerSaveController.HasPlayerCharacterLoaded)
            AddCallbacks();
        PlayerSaveController.PlayerCharacterChanged += AddCallbacks;
    }

    protected override void OnApplicationPaused(bool paused)
    {
        if (paused)
            LocalAnalyticsService.Flush();
    }

    protected override void OnDestroy()
    {
        PlayerSaveController.PlayerCharacterChanged -= AddCallbacks;
        LocalAnalyticsService.Flush();
        base.OnDestroy();
    }

    private void AddCallbacks()
    {
        // The old character must be released before the field is overwritten, or its level-ups
        // would go on calling the handler.
        character?.OnLevelUpEvent -= OnLevelChangeHandle;
        character = PlayerSaveController.HasPlayerCharacterLoaded ? PlayerSaveController.CurrentPlayerSave : null;
        character?.OnLevelUpEvent += OnLevelChangeHandle;

        // Between deleting one character and making the next there is none.
        if (character is null)
            Log.Warning("PlayerSave instance is null!");
    }

    private void OnLevelChangeHandle()
    {
        var level = character!.Level;
        if (level == lastPlayerLevel)
            return;
        // A level is reported only if the character's level function version equals the configured
        // one.
        if (AnalyticsController.IsLevelToSendLevelUpEvent(level)
            && character.LevelFunctionVersion == RemoteConfigController.Instance.GetPlayerLevelFunctionVersion())
        {
            AnalyticsController.PlayerLevelUp(level);
        }

        // Set even when nothing was sent, so a repeated event for the same level ends at the check
        // above.
        lastPlayerLevel = level;
    }
}
