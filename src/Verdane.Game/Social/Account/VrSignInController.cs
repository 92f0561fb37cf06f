/*
 * Runs sign-in as a step of the start-up sequence, always ending as a guest. RunStep returns a
 * task that sets the user name and begins SignIn, which fetches the server time and marks the step
 * Successful. FinishUpOnMainThread then stores the sign-in type kept in lastSignInBy and marks the
 * step Completed.
 */
using System.Text.Json;

namespace Verdane.Game.Social;

/// <summary>Signs everybody in as a guest, under the nickname in their save or a numbered name.</summary>
public sealed class VrSignInController : SignInController
{
    private const int PlayerNumbers = 9999;

    internal SceneObject? loadingOverlay;

    private SignInType lastSignInBy;

    /// <summary>
    /// As every provider counts as signed, the linking window shows no buttons, and signing out
    /// always asks for the guest confirmation.
    /// </summary>
    public override bool IsSignedByProvider(SignInType signInType) => true;

    public override Task RunStep()
    {
        StepState = InitSequenceStepState.Running;
        onSignIn.Raise();
        // Read on the caller's thread, since the task body may run on another.
        var (type, number, cloud) = (GamePrefs.LastSignInType, Rng.Range(0, PlayerNumbers), CloudDatabase.Instance);
        loadingOverlay?.SetActive(true);
        // The task is returned unstarted, so the caller must start it. It can end while SignIn is
        // still waiting for the clock; StepState, not the task, tells when sign-in has succeeded.
        return new Task(() =>
        {
            TempUserNameSet(cloud, number);
            _ = SignIn(type);
        });
    }

    /// <summary>
    /// The requested type has no effect: asking for Google also records Guest.
    /// </summary>
    public override async Task SignIn(SignInType signInType)
    {
        Log.Info("SignIn ...");
        lastSignInBy = SignInType.Guest;

        // Whoever sees the step succeed may read the clock.
        await CloudDatabase.Instance.SetServerTime();
        StepState = InitSequenceStepState.Successful;
    }

    /// <summary>
    /// Must follow SignIn: before it, lastSignInBy still holds None, and that would be stored.
    /// </summary>
    public override void FinishUpOnMainThread()
    {
        GamePrefs.LastSignInType = lastSignInBy;
        StepState = InitSequenceStepState.Completed;
        loadingOverlay?.SetActive(false);
    }

    public override Task<(bool Success, int ErrorCode)>? LinkAccount(SignInType type) => null;

    public override void SignOut()
    {
        GamePrefs.LastSignInType = SignInType.None;
        Log.Info("SignOut ...");
    }

    public override Task? DeleteAccount()
    {
        Log.Error("Account deletetion is not implemented");
        return null;
    }

    /// <summary>
    /// A missing or empty nickname falls back to the number, so 42 gives "Player42".
    /// </summary>
    private static void TempUserNameSet(CloudDatabase cloud, int random) =>
        cloud.SetUsername(ReadStoredNickname() is { Length: > 0 } nickname ? nickname : $"Player{random}");

    /// <summary>
    /// Gives null for an empty file, a save without a nickname, malformed JSON or a storage fault;
    /// other exceptions pass through. The Web options match property names without regard to case.
    /// </summary>
    private static string? ReadStoredNickname()
    {
        try
        {
            var text = CryptoDataIO.LoadLocalFile(LocalSaveProvider.FileName, LocalSaveProvider.Format);
            return string.IsNullOrEmpty(text)
                ? null
                : JsonSerializer.Deserialize<LocalNameInFile>(text, JsonSerializerOptions.Web)?.Nickname;
        }
        catch (Exception exception) when (exception is JsonException || AtomicFile.IsStorageFault(exception))
        {
            // Loading the save comes next, and turns to the backups.
            Log.Warning($"The save has no readable nickname: {exception.Message}");
            return null;
        }
    }

    /// <summary>
    /// Names the one property wanted from the save; the deserializer skips the rest.
    /// </summary>
    private sealed record LocalNameInFile(string? Nickname);
}
