/*
 * Carries the settings as plain fields and pairs each stored one with its key. Exchange and
 * ExchangeHeadset work in both directions: the PreferenceExchange they are given decides whether a
 * field is written out or overwritten. A field's value before a read is its default, so
 * initialisers here and those set by UserGameSettings matter only for keys that are missing. The
 * version, the accepted policy and the consent are in neither method, because UserGameSettings
 * moves them itself.
 */
namespace Verdane.Game.Save;

/// <summary>
/// The player's settings on this device. Defaults that depend on the build are filled in by <see cref="UserGameSettings"/>.
/// </summary>
public sealed class UserGameSettingsData
{
    /// <summary>
    /// Stays at -1 when the store holds no version, which marks it as never saved.
    /// </summary>
    public int dataVersion = -1;
    public bool acceptedPolicy;

    /// <summary>Null until the player has been asked.</summary>
    public bool? consentsDataCollection;

    public Language language;
    public bool camInvertedX;
    public bool camInvertedY;
    /// <summary>
    /// Both axes start from the same build value but are stored under separate keys, so they can
    /// differ later.
    /// </summary>
    public float camSensitivityX;
    public float camSensitivityY;
    public float camSensitivityReduction = 0.6f;
    public float hapticFeedbackForce = 1;
    public float moveJoystikDeadZone = 0.1f;
    public bool autoSprint;
    public bool autoTargeting;
    public OrientationMode orientationMode;
    public bool fadeWhenTeleporting;
    public bool fadeWhenRotatingSnap;
    /// <summary>
    /// Holds a QualityLevel as a number. Loading clamps it to the range from Low to High.
    /// </summary>
    public int qualityLevel;
    public float resolutionPercentage = 1;
    public int vignetteIntencity;
    public FrameRateLimitValues frameRateLimit;
    /// <summary>
    /// Loading turns this off when the application has no voice chat or the microphone is not
    /// permitted, whatever is stored.
    /// </summary>
    public bool enableVoiceChat = true;
    public bool enableGlobalVoiceChat = true;
    public bool enableAlwaysSpeak;
    public bool enableVoiceChatIndicator = true;
    public bool dontAskAgain;
    public float musicVolume = 1;
    public float soundsVolume = 1;
    public float npcTalkVolume = 1;
    public float voiceChatVolume = 1;
    public int playModePreference;
    public bool isPlayerModelEnabled;

    /// <summary>1 is continuous movement, 0 is teleporting.</summary>
    public int movementType = 1;

    public int positionType;
    public int rotationSnapType;
    public float rotationSmoothSensitivity;
    public float beltHeight;
    public bool isRightHandDominant = true;
    public bool isWatchInDominantHand;
    public WeaponReloadMode weaponReloadType;
    public bool isReloadHighlightEnabled = true;
    public bool isWeaponHolster;
    public bool isRightControllerMovement;
    public bool isBowOffsetEnabled;
    public int timeFormat = 1;
    /// <summary>
    /// All is -1, which has every bit set. Clearing DamageNumbers (1) leaves -2, with the other
    /// bits still on, so a flag added later on a free bit starts switched on for both values.
    /// </summary>
    public UserInterfaceDisplaySettings interfaceDisplaySettings = UserInterfaceDisplaySettings.All;

    /// <summary>What the direction of movement follows in VR.</summary>
    public enum OrientationMode
    {
        /// <summary>
        /// These numbers are what the store holds, so renumbering them would change the meaning of
        /// choices already saved.
        /// </summary>
        Camera = 0,
        DominantHand = 1,
        OffHand = 2,
    }

    /// <summary>Reads or writes every setting that is stored plainly.</summary>
    internal void Exchange(PreferenceExchange store)
    {
        // Choice reinterprets the enum as an int, so its type must be four bytes wide; another
        // size throws. A stored number that no member names is taken over unchecked.
        store.Choice("Language", ref language);
        // Flags are stored as numbers, and only 1 reads back as true.
        store.Flag("CamInvertedX", ref camInvertedX);
        store.Flag("CamInvertedY", ref camInvertedY);
        store.Number("CamSensitivityX", ref camSensitivityX);
        store.Number("CamSensitivityY", ref camSensitivityY);
        // Keys must keep their exact spelling and case, here a small first letter. A changed key
        // no longer finds the saved value, and the field falls back to its default.
        store.Number("camSensitivityReduction", ref camSensitivityReduction);
        store.Number("hapticFeedbackForce", ref hapticFeedbackForce);
        store.Number("MoveJoystikDeadZone", ref moveJoystikDeadZone);
        store.Flag("AutoSprint", ref autoSprint);
        store.Flag("AutoTargeting", ref autoTargeting);
        store.Number("QualityLevel", ref qualityLevel);
        store.Number("ResolutionPercentage", ref resolutionPercentage);
        store.Number("VignetteIntencity", ref vignetteIntencity);
        store.Choice("FrameRateLimit", ref frameRateLimit);
        store.Flag("EnableVoiceChat", ref enableVoiceChat);
        store.Flag("EnableGlobalVoiceChat", ref enableGlobalVoiceChat);
        store.Flag("EnableAlwaysSpeak", ref enableAlwaysSpeak);
        store.Flag("EnableVoiceChatIndicator", ref enableVoiceChatIndicator);
        store.Flag("DontAskAgain", ref dontAskAgain);
        store.Number("MusicVolume", ref musicVolume);
        store.Number("SoundsVolume", ref soundsVolume);
        // The key differs from the field's name, so renaming one does not call for renaming the
        // other.
        store.Number("NpcVolume", ref npcTalkVolume);
        store.Number("VoiceChatVolume", ref voiceChatVolume);
        store.Number("PlayModePreference", ref playModePreference);
        store.Number("MovementType", ref movementType);
        store.Number("PositionType", ref positionType);
        store.Number("RotationSnapType", ref rotationSnapType);
        store.Number("BeltHeight", ref beltHeight);
        store.Flag("IsRightHandDominant", ref isRightHandDominant);
        store.Flag("IsWatchInDominantHand", ref isWatchInDominantHand);
        // The key reads like a flag but holds the enum's number: a stored 1 gives Realistic and 0
        // gives Arcade.
        store.Choice("RealisticReload", ref weaponReloadType);
        store.Flag("ReloadHighlight", ref isReloadHighlightEnabled);
        store.Flag("IsRightControllerMovement", ref isRightControllerMovement);
        store.Flag("IsBowOffsetEnabled ", ref isBowOffsetEnabled); // The blank is part of the stored key.
        store.Number("TimeFormat", ref timeFormat);
        store.Choice("InterfaceDisplaySettings", ref interfaceDisplaySettings);
    }

    /// <summary>
    /// What only a player in a headset can choose. The other builds have defaults of their own for these, and must neither follow nor overwrite
    /// what was chosen there.
    /// </summary>
    internal void ExchangeHeadset(PreferenceExchange store)
    {
        // A build that leaves this method out keeps its own default in these fields even if the
        // store has a value, and its Save leaves the stored value alone.
        store.Choice("OrientationMode", ref orientationMode);
        store.Flag("FadeWhenTeleporting", ref fadeWhenTeleporting);
        store.Flag("FadeWhenRotatingSnap", ref fadeWhenRotatingSnap);
        store.Flag("IsPlayerModelEnabled", ref isPlayerModelEnabled);
        store.Number("SmoothRotationSensitivity", ref rotationSmoothSensitivity);
        store.Flag("WeaponHolster", ref isWeaponHolster);
    }
}
