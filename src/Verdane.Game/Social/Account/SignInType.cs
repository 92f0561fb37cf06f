namespace Verdane.Game.Social;

/// <summary>The numbers are stored in the preferences.</summary>
public enum SignInType
{
    None = 0,
    Google = 1,
    Guest = 2,
    Apple = 3,
    Pico = 4,
    Steam = 5,
    EngineVendor = 6,
}
