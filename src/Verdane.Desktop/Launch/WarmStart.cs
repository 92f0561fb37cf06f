using System.Reflection;
using System.Runtime;
using System.Runtime.CompilerServices;
using System.Security.Cryptography;
using Verdane.Game.Application;

namespace Verdane.Desktop;

/// <summary>Has spare cores compile, ahead of need, the code that the last launch ran and all of the game's rules.</summary>
internal sealed class WarmStart : IDisposable
{
    private const string ProfileName = "launch.profile";

    private readonly string profile;
    private readonly string seal;
    private readonly bool isRecording;

    public WarmStart(string cacheFolder)
    {
        new Thread(CompileRules) { Name = "Compiling", IsBackground = true, Priority = ThreadPriority.BelowNormal }.Start();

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

    /// <summary>
    /// The profile covers a launch's first seconds only. In a build from source, the first shot, kill and loot would wait for the compiler.
    /// </summary>
    private static void CompileRules()
    {
        const BindingFlags own =
            BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

        var methods = typeof(GameManager).Assembly.GetTypes()
            .Where(static type => !type.IsSubclassOf(typeof(Delegate)))
            .SelectMany(static type => type.GetMembers(own).OfType<MethodBase>())
            .Where(static method => !method.IsAbstract && !method.ContainsGenericParameters);
        foreach (var method in methods)
            RuntimeHelpers.PrepareMethod(method.MethodHandle);
    }

    private bool IsSealed() => File.Exists(seal) && SHA256.HashData(File.ReadAllBytes(profile)).AsSpan().SequenceEqual(File.ReadAllBytes(seal));
}
