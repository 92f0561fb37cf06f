namespace Verdane.Game.Application;

/// <summary>The build's settings, published by <see cref="ApplicationsSetup"/> before anything else wakes.</summary>
public static class GlobalSettings
{
    public static ApplicationSettingsData applicationSettings = null!;
    public static UserGameSettingsDefaultValues userGameSettingsDefault = null!;
    public static BalancePredefinedData balancePredefinedData = null!;
    public static PricesContainer pricesContainer = null!;
    public static string aplicationDataPath = "";
    public static bool iapWindowEnabled;
    public static bool disablePlayerNeeds;
}
