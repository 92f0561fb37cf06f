namespace Verdane.Game.Application;

/// <summary>What sets one build apart from another.</summary>
public sealed class ApplicationSettingsData : DataAsset
{
    private const string StorePagePrefix = "market://details?id=";

    /// <summary>The save file's key, as 32 hexadecimal digits. Changing it makes existing saves unreadable.</summary>
    internal string saveKey = "";

    public string PrivacyPolicyLink { get; init; } = "";

    public string ApplicationId { get; init; } = "";

    public string StorePage => StorePagePrefix + ApplicationId;

    public bool IapEnabled { get; init; }

    /// <summary>A player who respawns away from where they died is weakened for a while.</summary>
    public bool DebuffEnabled { get; init; }

    public bool SkipPerformanceTest { get; init; }

    public bool ChangableRenderScale { get; init; }

    public bool IsPublisherDemo { get; init; }

    public bool HasVoiceChat { get; set; }

    public bool HasPvp { get; set; }

    public bool CanTeleportToUnlockedLocation { get; set; }

    public IReadOnlyList<SignInType> SignInMethod { get; init; } = [];

    public IReadOnlyList<ISaveProvider> SaveProviders { get; init; } = [];

    public IReadOnlyList<AnalyticsSenderProvider> AnalyticsSenderProviders { get; init; } = [];

    /// <summary>The name of the input control scheme.</summary>
    public string InputSchema { get; init; } = "";

    public bool SkipVRTutorialWindows { get; init; }

    public bool SkipMobileTutorial { get; init; }

    public bool SkipVideoIntro { get; init; }

    public bool SkipSplashScreenVideos { get; init; }

    public bool DisablePlayerNeeds { get; init; }

    public TargetPlatform TargetPlatform { get; set; }
}
