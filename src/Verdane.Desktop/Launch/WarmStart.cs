using System.Runtime;

namespace Verdane.Desktop;

/// <summary>Has a spare core compile, ahead of need, the code that the last launch ran.</summary>
internal static class WarmStart
{
    public static void Begin(string dataFolder)
    {
        ProfileOptimization.SetProfileRoot(Directory.CreateDirectory(Path.Combine(dataFolder, "cache")).FullName);
        ProfileOptimization.StartProfile("launch.profile");
    }
}
