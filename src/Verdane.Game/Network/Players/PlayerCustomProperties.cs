/*
 * Carries one player's record in synced properties and passes their changes on to
 * PlayerCustomPropertiesController. InitNetworkState registers the record, after filling it from
 * the local one if this peer has authority; OnSpawned calls it where that filling has not been
 * done. For the owner, FollowLevel ties Level to the save's level-up event. OnDespawned takes the
 * record off the register and ends the subscription.
 */
namespace Verdane.Game.Network;

/// <summary>A player's public status, on the player's object. It spawns before the other parts, which look it up.</summary>
[RunOrder(RunOrderAttribute.Early)]
public sealed partial class PlayerCustomProperties : NetComponent, IPlayerCustomPropertiesLocal, INetworkStateInit
{
    /// <summary>
    /// Set only where InitNetworkState ran with authority, so it also tells OnSpawned that the
    /// record has been filled. On a proxy it stays null.
    /// </summary>
    private CharacterSubscription? levelUps;

    [Synced(OnChange = nameof(OnSyncDataChanged))] public partial bool IsInMenu { get; set; }
    [Synced(OnChange = nameof(OnSyncDataChanged))] public partial bool IsPaused { get; set; }
    [Synced(OnChange = nameof(OnSyncDataChanged))] public partial bool IsWatchingAd { get; set; }
    [Synced(OnChange = nameof(OnSyncIsAliveChange))] public partial bool IsAlive { get; set; } = true;
    [Synced(OnChange = nameof(OnSyncDataChanged))] public partial bool IsImortal { get; set; }
    [Synced(OnChange = nameof(OnSyncIsSpeakingChange))] public partial bool IsSpeaking { get; set; }
    [Synced(OnChange = nameof(OnSyncLevelChange))] public partial int Level { get; set; }
    [Synced(OnChange = nameof(OnSyncDataChanged))] public partial int KilledEnemies { get; set; }
    [Synced(OnChange = nameof(OnSyncDataChanged))] public partial int KilledPlayers { get; set; }
    [Synced(OnChange = nameof(OnSyncDataChanged))] public partial int BadgeLevel { get; set; }
    [Synced(OnChange = nameof(OnSyncDataChanged))] public partial int Deaths { get; set; }
    [Synced(OnChange = nameof(OnSyncDataChanged), Accuracy = 0.001f)] public partial float StealthBonus { get; set; }
    [Synced(OnChange = nameof(OnSyncNicknameChange), Capacity = 16)] public partial string Nickname { get; set; }

    public void InitNetworkState()
    {
        // The copy has to come before Register, which makes this record the local one: after that,
        // GetLocalProperties would return this very object, and the earlier values would be lost.
        if (HasAuthority)
        {
            ((IPlayerCustomPropertiesLocal)this).CopyData(PlayerCustomPropertiesController.GetLocalProperties());
            // The second delegate has to undo what FollowLevel hooks up, or a save that is no
            // longer followed would go on updating Level.
            levelUps = new CharacterSubscription(FollowLevel, save => save.OnLevelUpEvent -= UpdatePlayerLevel);
        }

        PlayerCustomPropertiesController.Register(this);
    }

    public void UpdatePlayerLevel() => Level = PlayerSaveController.CurrentPlayerSave.Level;

    protected override void OnSpawned()
    {
        if (levelUps is null)
            InitNetworkState();
    }

    protected override void OnDespawned()
    {
        PlayerCustomPropertiesController.Unregister(this);
        levelUps?.Dispose();
        // Null again, so that another spawn of this object goes through InitNetworkState.
        levelUps = null;
    }

    private void FollowLevel(PlayerCharacterSave save)
    {
        save.OnLevelUpEvent += UpdatePlayerLevel;
        UpdatePlayerLevel();
        // The level-up event refreshes Level alone; the badge is read only when a save is taken
        // up.
        BadgeLevel = (int)save.GetTrainingBadgeLvl();
    }

    private void OnSyncDataChanged() => PlayerCustomPropertiesController.RaiseChanged(this);

    private void OnSyncNicknameChange()
    {
        Get<PlayerController>()?.PlayerName = Nickname;
        PlayerCustomPropertiesController.RaiseChanged(this);
    }

    private void OnSyncIsAliveChange() => PlayerCustomPropertiesController.RaiseAliveChanged(this);

    private void OnSyncLevelChange() => PlayerCustomPropertiesController.RaiseLevelChanged(this);

    private void OnSyncIsSpeakingChange() => PlayerCustomPropertiesController.RaiseSpeakingChanged(this);
}
