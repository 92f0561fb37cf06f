namespace Verdane.Game.Application;

/// <summary>The sign-in of one headset platform. Without that platform's service it succeeds at once.</summary>
public sealed class OculusSignIn : InitSequenceStep
{
    public override ErrorType ErrorType => ErrorType.InitOculusSignIn;
}
