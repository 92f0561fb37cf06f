/*
 * Turns happenings in the game into named events with parameters. Each public reporting method
 * picks a name, gathers its values and calls SendEvents, which passes the event to the senders
 * last given to SetSenders. Shared values, such as play time, player level and device data, come
 * from small helpers that read them at the moment of the event. Apart from the senders the class
 * keeps no state, so it does not notice repeated events.
 */
using System.Globalization;

namespace Verdane.Game.Social;

using Parameter = (string Name, object Value);

/// <summary>Every analytics event of the game. Those raised before the senders are set up are lost.</summary>
public static class AnalyticsController
{
    private const int LevelStep = 5;
    private const int PositionStep = 10;

    private static AnalyticsSenderProvider[] analyticsSenderProviders = [];

    /// <summary>
    /// Members of this enum and of PaymentMethod are sent by name, so renaming one changes the
    /// reported data, while renumbering does not.
    /// </summary>
    public enum PlayType
    {
        SinglePlayer = 1,
        NotSinglePvE = 2,
        PvP = 3,
        FriendJoin = 4,
    }

    public enum PaymentMethod
    {
        None = 0,
        Pay = 1,
        Ad = 2,
    }

    /// <summary>
    /// Replaces the earlier senders and copies the sequence, so later changes to the caller's
    /// collection have no effect.
    /// </summary>
    public static void SetSenders(IEnumerable<AnalyticsSenderProvider> senders) => analyticsSenderProviders = [.. senders];

    /// <summary>
    /// Lets through every level up to 5 and then multiples of 5: 7 leaves a remainder of 2 and is
    /// skipped, 10 passes. PlayerLevelUp does not check this itself; CallbacksForAnalyticsListener
    /// asks first.
    /// </summary>
    public static bool IsLevelToSendLevelUpEvent(int level) => level <= LevelStep || level % LevelStep == 0;

    public static void SendLootBoxPickedUpAnalytics(int playerLevel, int amount) =>
        SendEvents("LootPickedUp", ("player_Level", playerLevel), ("amount", amount));

    public static void SendGameInitSequenceStarted(IInitSequenceStep step) =>
        SendEvents("GameInitSequenceStarted", ("SequenceStep", InitSequenceController.Describe(step)));

    public static void SendGameInitSequenceCompleted(IInitSequenceStep step, InitSequenceStepState state) =>
        SendEvents("GameInitSequenceCompleted", ("SequenceStep", InitSequenceController.Describe(step)), ("StepState", state));

    public static void PlayerAcceptedPrivacyPolicy() => SendEvents("AcceptedPrivacyPolicy");

    /// <summary>
    /// A best rating sends two events: the value, then a second one without parameters.
    /// </summary>
    public static void ApplicationRating(int rating, bool isBestRating)
    {
        SendEvents("Rating", ("Value", rating));
        if (isBestRating)
            SendEvents("BestRating");
    }

    public static void OnAccountLinked(SignInType accountType) =>
        SendEvents("AccountLinked", [.. GetGameTimeData(), ("linkType", accountType)]);

    public static void SendOpenSetting() => SendEvents("OpenedSettings");

    public static void SendOpenAccountManager() => SendEvents("OpenedAccountManager");

    public static void OnFirstAccountCreated() => SendEvents("FirstAccountCreated");

    public static void OnCharacterCreated() => SendEvents("CharacterCreated");

    public static void OnTrackingRequestResult(bool result) => SendEvents("TrackingRequest", ("requestResult", result));

    public static void PerformanceTestStarted() => SendEvents("PerformanceTestStarted");

    /// <summary>
    /// The rate is sent as text in the invariant culture, so 59.5 is "59.5" even where the decimal
    /// sign is a comma.
    /// </summary>
    public static void PerformanceAvarageFps(float avarageFps) =>
        SendEvents(
            "PerformanceAverageFps",
            [.. CreateDictionaryFromSystemInfo(), ("FPS", avarageFps.ToString(CultureInfo.InvariantCulture))]);

    /// <summary>
    /// Without a position, posX and posY are left out rather than sent as zero. The ground plane is
    /// X and Z, so Z travels as posY and the height is not sent. The cast drops the fraction of the
    /// rate: 29.9 becomes 29.
    /// </summary>
    public static void PerformanceLowFps(float avarageFps, Vector3? position)
    {
        Parameter[] place = position is { } at ? [("posX", Coarse(at.X)), ("posY", Coarse(at.Z))] : [];
        SendEvents("PerformanceLowFps", [.. CreateDictionaryFromSystemInfo(), .. place, ("FPS", (int)avarageFps)]);

        // Snaps to the nearest multiple of 10: 47 gives 4.7, rounds to 5 and becomes 50. Exact
        // halves go to the even neighbour, so 25 gives 2.5, then 2, then 20.
        static float Coarse(float metres) => MathF.Round(metres / PositionStep) * PositionStep;
    }

    public static void PerformanceBenchmark() => SendEvents("PerformanceBenchmarkInfo", CreateDictionaryFromSystemInfo());

    /// <summary>
    /// The conversion itself is the event name, so AdStart is sent as "AdStart" and renaming a
    /// member of AdConversion renames the event.
    /// </summary>
    public static void RegisterAdTracking(AdPlacement placement, AdConversion conversion) =>
        SendEvents(conversion.ToString(), ("placement", placement));

    public static void WatchedAdd(bool finishedAd) => SendEvents("RewardedAdWatched", [.. GetGameTimeData(), ("isWatched", finishedAd)]);

    /// <summary>
    /// The cast sends the model type as a number; without it SendEvents would send the member's
    /// name.
    /// </summary>
    public static void OutfitPurchase(PlayerModelType modelType, int id) =>
        SendEvents("OutfitPurchaseTime", [.. GetGameTimeData(), ("outfitId", id), ("modelType", (int)modelType)]);

    /// <summary>
    /// The event name comes from the caller, so the set of names is not fixed in this class.
    /// </summary>
    public static void OnCurrencyPremiumBuy(string eventName) => SendEvents(eventName, GetGameTimeData());

    /// <summary>
    /// The argument only decides on the extra event for level 3 or 5. The level that is sent comes
    /// from the current save, so the save must already hold the new level when this is called.
    /// </summary>
    public static void PlayerLevelUp(int level)
    {
        SendEvents("PlayerLevelUp", [.. GetGameTimeData(), GetPlayerBaseData()]);
        if (level is 3 or 5)
            SendEvents(level == 3 ? "PlayerLevelThree" : "PlayerLevelFive");
    }

    public static void CompleteQuest(StoryQuest quest) =>
        SendEvents("CompleteQuest", GetPlayerBaseData(), ("questId", quest.Id), ("questType", quest.QuestSaveType));

    public static void TutorialProgressed(int tutorialProgress, TutorialProgressionState tutorial) =>
        SendEvents("TutorialProgress", ("progressSteps", tutorialProgress), ("tutorialStep", tutorial));

    public static void TutorialCompleted(TutorialProgressionState tutorial) =>
        SendEvents("TutorialCompleted", [.. GetGameTimeData(), ("tutorialStep", tutorial)]);

    public static void TutorialSkipped(bool skipped) => SendEvents("TutorialSkipped", ("requestResult", skipped));

    public static void PlayerSkillUpgrade(string skillName, int tier) =>
        SendEvents("PlayerSkillUpgrade", [.. GetGameTimeData(), ("skillTier", tier), ("skillType", skillName)]);

    public static void TrainingClaim(string category, int lvl) =>
        SendEvents("TrainingUpgrade", ("trainingLevel", lvl), ("trainingCategory", category));

    public static void OnIntroWideoWatched(PopupResult result) => SendEvents("IntroWideoWatched", ("popupResult", result));

    public static void LaunchGame(PlayType playType) => SendEvents("PlayType", ("GameType", playType));

    public static void OnGameLoaded(SceneName scene) => SendEvents("GameLoaded", ("map", scene));

    public static void OneGamePlayerStats(int zombieKilled) =>
        SendEvents("OneGameStats", ("ZombieKilled", zombieKilled), ("timeCurrentSession", GameTimeController.GetTotalGameTimeMinutes()));

    public static void OnDisconnected(string cause, string region) =>
        SendEvents("OnDisconnectPingByCause", ("networkRegion", region), ("disconnectCause", cause));

    /// <summary>
    /// Nothing here remembers an earlier death, so the caller must see to it that this is the
    /// first. The same holds for OnFirstAccountCreated.
    /// </summary>
    public static void FirstDeath() => SendEvents("FirstDeath", [.. GetGameTimeData(), GetPlayerBaseData()]);

    public static void Respawn(PaymentMethod paymentMethod) => SendEvents("Respawn", ("paymentMethod", paymentMethod));

    public static void BonusWindowOpened(bool opened) => SendEvents("BonusWindowOpened", ("opened", opened));

    public static void BonusUsage(PaymentMethod paymentMethod) => SendEvents("BonusUsage", ("paymentMethod", paymentMethod));

    /// <summary>An enumeration's value travels as its name.</summary>
    private static void SendEvents(string key, params Parameter[] parameters)
    {
        // Names must differ within one event, since ToDictionary throws on a repeated key, even
        // with no senders set. A value such as SignInType.Apple becomes "Apple"; numbers, strings
        // and booleans stay as they are.
        var named = parameters.ToDictionary(entry => entry.Name, entry => entry.Value is Enum value ? value.ToString() : entry.Value);
        // All senders get the same dictionary, so a change made by one would be seen by those
        // after it. An event without parameters takes the overload that has none.
        foreach (var sender in analyticsSenderProviders)
        {
            if (named.Count == 0)
                sender.SendEvent(key);
            else
                sender.SendEvent(key, named);
        }
    }

    private static Parameter[] GetGameTimeData() =>
        [("timeTotalApp", GameTimeController.GetTotalAppTimeMinutes()), ("timeTotalGame", GameTimeController.GetTotalGameTimeMinutes())];

    /// <summary>
    /// Reads whichever character is current when the event is raised, not the one a caller may have
    /// in mind.
    /// </summary>
    private static Parameter GetPlayerBaseData() => ("player_Level", PlayerSaveController.CurrentPlayerSave.Level);

    /// <summary>
    /// Callers spread these entries beside their own, so a name added here must not match one of
    /// theirs, such as "FPS" or "posX". The resolution is rounded in steps of a tenth.
    /// </summary>
    private static Parameter[] CreateDictionaryFromSystemInfo() =>
    [
        ("qualityLvl", UserGameSettings.Settings.qualityLevel),
        ("predictedQualityLvl", DevicePerformanceClassifier.GetPreferedQuality()),
        ("devicePerformanceScore", DevicePerformanceClassifier.DeviceScore),
        ("resolutionPerc", UserGameSettings.Settings.resolutionPercentage.RoundToStep(0.1f)),
    ];
}
