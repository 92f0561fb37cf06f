/*
 * Succeeds as soon as it runs, through the inherited Run, and differs from OculusSignIn only in
 * its ErrorType.
 */
namespace Verdane.Game.Application;

/// <inheritdoc cref="OculusSignIn"/>
public sealed class PicoSingin : InitSequenceStep
{
    public override ErrorType ErrorType => ErrorType.InitPicoSignin;
}
