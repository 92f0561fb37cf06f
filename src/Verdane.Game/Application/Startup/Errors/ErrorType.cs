/*
 * Selects the text that ErrorMessages looks up for a failed step; steps may share a value, as two
 * do with InitQuality.
 */
namespace Verdane.Game.Application;

/// <summary>The kinds of start-up failure.</summary>
public enum ErrorType
{
    InitCloudError = 0,
    InitRemoteConfig = 1,
    InitSignIn = 2,
    InitSave = 3,
    InitNetwork = 4,
    InitPermissions = 5,
    InitQuality = 6,
    InitPicoSignin = 7,
    InitSteamSignIn = 8,
    InitOculusSignIn = 9,
    InitSplashScreen = 10,
}
