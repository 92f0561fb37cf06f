/*
 * Holds one settings object for phones and one for PC, both filled by Make and differing only in
 * asset name and target platform. Callers go through Of and GraphicsOf, which single out Phone and
 * let the other kinds fall through to PC, so a Vr build gets the PC settings and PC graphics.
 */
namespace Verdane.Content.Builds;

/// <summary>The settings assets of each build.</summary>
internal static class BuildSettings
{
    public static readonly UserGameSettingsDefaultValues UserDefaults = new() { LimitFpsAsDefault = false };

    /// <summary>
    /// The asset name comes from the field's own name, so renaming the field renames the asset.
    /// </summary>
    private static readonly ApplicationSettingsData Pc = Make(nameof(Pc), TargetPlatform.Steam);
    private static readonly ApplicationSettingsData Phone = Make(nameof(Phone), TargetPlatform.GooglePlay);

    public static ApplicationSettingsData Of(BuildKind build) => build == BuildKind.Phone ? Phone : Pc;

    public static GraphicPlatform GraphicsOf(BuildKind build) => build == BuildKind.Phone ? GraphicPlatform.Android : GraphicPlatform.PC;

    private static ApplicationSettingsData Make(string name, TargetPlatform platform) => new()
    {
        AssetName = name,
        TargetPlatform = platform,
        ApplicationId = "game.verdane",

        // It keeps a save from being edited by accident; whoever has the game has the key.
        saveKey = "7C1E52A9D4F0386B95E2C07AB8413DF6",
        SaveProviders = [new LocalSaveProvider()],
        AnalyticsSenderProviders = [new ServiceAnalyticsSender()],
        SignInMethod = [SignInType.Guest],
        InputSchema = "Mobile",
        DebuffEnabled = true,
        ChangableRenderScale = true,
        HasVoiceChat = true,
        HasPvp = true,
    };
}
