using System.Runtime;
using System.Security.Cryptography;

namespace Verdane.Desktop;

/// <summary>Has a spare core compile, ahead of need, the code that the last launch ran.</summary>
internal sealed class WarmStart : IDisposable
{
    private const string ProfileName = "launch.profile";

    private readonly string profile;
    private readonly string seal;
    private readonly bool isRecording;

    public WarmStart(string cacheFolder)
    {
        var folder = Directory.CreateDirectory(cacheFolder).FullName;
        profile = Path.Combine(folder, ProfileName);
        seal = profile + ".sha256";

        // The runtime trusts its profile, and a damaged one ends the process.
        try
        {
            if (File.Exists(profile) && !IsSealed())
                File.Delete(profile);
        }
        catch (Exception exception) when (AtomicFile.IsStorageFault(exception))
        {
            Log.Warning($"This start is a little slower: {exception.Message}");
            return;
        }

        ProfileOptimization.SetProfileRoot(folder);
        ProfileOptimization.StartProfile(ProfileName);
        isRecording = true;
    }

    /// <summary>Has the profile written. One whose launch did not get here is not used.</summary>
    public void Dispose()
    {
        if (!isRecording)
            return;

        ProfileOptimization.StartProfile(null);
        try
        {
            if (File.Exists(profile))
                AtomicFile.Write(seal, SHA256.HashData(File.ReadAllBytes(profile)));
        }
        catch (Exception exception) when (AtomicFile.IsStorageFault(exception))
        {
            Log.Warning($"The next start will be a little slower: {exception.Message}");
        }
    }

    private bool IsSealed() => File.Exists(seal) && SHA256.HashData(File.ReadAllBytes(profile)).AsSpan().SequenceEqual(File.ReadAllBytes(seal));
}
