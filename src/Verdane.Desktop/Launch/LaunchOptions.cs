using Verdane.Content.Builds;
using Verdane.Game.Foundation;
using Verdane.Protocol;

namespace Verdane.Desktop;

/// <summary>What the command line asks for.</summary>
/// <param name="Relay">Null stands for the relay on this machine.</param>
internal sealed record LaunchOptions(
    BuildKind Build, bool IsDevelopmentBuild, SceneName Start, bool IsChineseRelease, string DataFolder, RelayAddress? Relay, WindowSize Size);
