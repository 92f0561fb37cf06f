/*
 * Names the remote settings and gives typed access to them, while a subclass supplies the fetch
 * and the lookups by key. OnCreate has the subclass set its defaults, RunStep is the start-up step
 * it implements, and FinishUpOnMainThread marks that step Completed. Each named getter ties one
 * key to one lookup, so the type of a stored value has to suit the getter that reads it.
 */
namespace Verdane.Game.Social;

/// <summary>The values that operators can change without a new build. They are fetched once, at start-up.</summary>
public abstract class RemoteConfigController : SceneSingleton<RemoteConfigController>, IInitSequenceStep
{
    /// <summary>
    /// These strings go unchanged to the subclass's lookups, so they must match the names under
    /// which the values are stored.
    /// </summary>
    public const string PlayerLevelFunctionKey = "PlayerLvlFnc";
    public const string PlayerLevelFunctionVersionKey = "PlayerLvlFncV";
    public const string TimeBetweenRespawnAds = "TimeBetweenRespawnAds";
    public const string MinAppVersionKey = "MinAppVersion";
    public const string RatingWindowDisplayKey = "RatingWindowDisplay";
    public const string RemoteSettingsType = "RemoteSettingsValueType";
    public const string SpecialOfferWindow = "SpecialOfferWindow";
    public const string WelcomingOfferWindow = "WelcomingOfferWindow";
    public const string TutorialStateKey = "TutorialState";
    public const string ForcedLowQuality = "ForcedLowQuality";
    public const string ForcedSingleplayer = "ForcedSingleplayer";

    /// <summary>
    /// The subclass reports the progress of its step through the protected setter; this class sets
    /// nothing but Completed.
    /// </summary>
    public InitSequenceStepState StepState { get; protected set; }

    public ErrorType ErrorType => ErrorType.InitRemoteConfig;

    public bool CanRetryStep => true;

    protected override bool DontDestroySingletonOnLoad => true;

    public string GetPlayerLevelFunctionString() => GetJson(PlayerLevelFunctionKey);

    public int GetPlayerLevelFunctionVersion() => GetInt(PlayerLevelFunctionVersionKey);

    /// <summary>
    /// The stored value counts whole seconds, so 90 gives a minute and a half.
    /// </summary>
    public TimeSpan GetTimeBetweenRespawnAds() => TimeSpan.FromSeconds((int)GetLong(TimeBetweenRespawnAds));

    /// <summary>
    /// Reads the value under MinAppVersionKey, not the version of the running build.
    /// </summary>
    public string GetAppVersion() => GetString(MinAppVersionKey);

    public string GetRatingWindowDisplay() => GetString(RatingWindowDisplayKey);

    public bool GetTutorialState() => GetBool(TutorialStateKey);

    public bool GetForcedLowQuality() => GetBool(ForcedLowQuality);

    public bool GetForcedSingleplayer() => GetBool(ForcedSingleplayer);

    public string GetSpecialOfferWindowString() => GetString(SpecialOfferWindow);

    public string GetWelcomingOfferWindowString() => GetString(WelcomingOfferWindow);

    public void FinishUpOnMainThread() => StepState = InitSequenceStepState.Completed;

    public abstract Task RunStep();

    public abstract bool GetBool(string key);

    public abstract string GetString(string key);

    public abstract string GetJson(string key);

    public abstract int GetInt(string key);

    public abstract long GetLong(string key);

    public abstract float GetFloat(string key);

    protected abstract void SetDefaultValues();

    protected override void OnCreate()
    {
        base.OnCreate();
        // Done at creation, so that the getters have defaults to fall back on before a fetch has
        // brought values.
        SetDefaultValues();
    }
}
