namespace Verdane.Game.Social;

/// <summary>Signs the user in, links providers to the account, signs out and deletes the account.</summary>
public abstract class SignInController : SceneSingleton<SignInController>, IInitSequenceStep
{
    public readonly WiredEvent onSignIn = new();
    public readonly WiredEvent aftersignIn = new();

    private volatile InitSequenceStepState stepState;

    public InitSequenceStepState StepState
    {
        get => stepState;
        protected set => stepState = value;
    }

    public ErrorType ErrorType => ErrorType.InitSignIn;

    public bool CanRetryStep => true;

    public abstract bool IsSignedByProvider(SignInType signInType);

    public abstract Task SignIn(SignInType signInType);

    /// <summary>Null where linking is not offered.</summary>
    public abstract Task<(bool Success, int ErrorCode)>? LinkAccount(SignInType type);

    public abstract void SignOut();

    /// <summary>Null where the account cannot be deleted.</summary>
    public abstract Task? DeleteAccount();

    public abstract Task RunStep();

    public abstract void FinishUpOnMainThread();
}
