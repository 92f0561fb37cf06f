namespace Verdane.Content.FrontEnds;

/// <summary>What the settings assets of the builds have in common.</summary>
internal static class BuildSettings
{
    public static readonly UserGameSettingsDefaultValues UserDefaults = new() { LimitFpsAsDefault = false };

    public static ApplicationSettingsData For(string name, TargetPlatform platform, string inputScheme = "Mobile") => new()
    {
        AssetName = name,
        TargetPlatform = platform,
        ApplicationId = "game.verdane",

        // It keeps a save from being edited by accident; whoever has the game has the key.
        saveKey = "7C1E52A9D4F0386B95E2C07AB8413DF6",
        SaveProviders = [new LocalSaveProvider()],
        AnalyticsSenderProviders = [new ServiceAnalyticsSender()],
        SignInMethod = [SignInType.Guest],
        InputSchema = inputScheme,
        DebuffEnabled = true,
        ChangableRenderScale = true,
        HasVoiceChat = true,
        HasPvp = true,

        // Only the developers' test map asks for it.
        SkipMobileTutorial = true,
    };
}
