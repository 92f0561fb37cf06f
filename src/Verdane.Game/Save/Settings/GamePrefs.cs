/*
 * Gives names and types to values kept in Preferences under string keys. Properties pass through
 * the Get and Set helpers, which can also be called with a key directly. Reading a missing key
 * through a helper writes its default first, so a read can change the store. The key strings
 * decide where a value is found, and changing one loses what devices have stored under it.
 */
namespace Verdane.Game.Save;

/// <summary>Small values that are remembered on this device, apart from the player's settings.</summary>
public static class GamePrefs
{
    /// <summary>
    /// Has no setter, so a change has to go through SetBool with the same key.
    /// </summary>
    public static bool ShowPvpServers => GetBool("ShowPvpServers");

    public static bool HideFullServers
    {
        get => GetBool("HideFullServers");
        set => SetBool("HideFullServers", value);
    }

    public static bool HidePrivateServers
    {
        get => GetBool("HidePrivateServers");
        set => SetBool("HidePrivateServers", value);
    }

    /// <summary>Empty until the player has chosen one.</summary>
    public static string RelayRegion
    {
        // A missing key is stored and returned as an empty string.
        get => GetString("RelayRegion");
        set => SetString("RelayRegion", value);
    }

    /// <summary>
    /// Can only be set here, and its key differs from the property's name.
    /// </summary>
    public static float TotalTimeInApp
    {
        set => SetFloat("TotalAppTime", value);
    }

    public static bool DevicePerformanceTested
    {
        get => GetBool("devPerfTest");
        set => SetBool("devPerfTest", value);
    }

    public static bool OpenedAccountManager
    {
        get => GetBool("OpenedAccountManagerKey");
        set => SetBool("OpenedAccountManagerKey", value);
    }

    public static bool OpenedSettings
    {
        get => GetBool("OpenedSettingsKey");
        set => SetBool("OpenedSettingsKey", value);
    }

    public static SignInType LastSignInType
    {
        // A missing key reads as the SignInType whose value is 0.
        get => (SignInType)GetInt("signInType");
        set
        {
            SetInt("signInType", (int)value);
            // The other setters leave out this flush and only hand their value to Preferences.
            Preferences.Flush();
        }
    }

    public static int PreferredQuality
    {
        set => SetInt("PreferredQuality", value);
    }

    public static int MaxQuality
    {
        // Goes past GetInt on purpose of its default: a missing key gives int.MaxValue, where the
        // helper would store and return 0.
        get => Preferences.GetInt("MaxQuality", int.MaxValue);
        set => SetInt("MaxQuality", value);
    }

    /// <summary>Like the other readers, this stores the default of a key that is missing.</summary>
    public static bool GetBool(string key, bool defaultValue = false)
    {
        // Booleans are kept as integers, so the default is written through SetBool, and any stored
        // number but 0 reads as true.
        if (!Preferences.Has(key))
            SetBool(key, defaultValue);
        return Preferences.GetInt(key) != 0;
    }

    public static string GetString(string key)
    {
        if (!Preferences.Has(key))
            SetString(key, "");
        return Preferences.GetString(key);
    }

    public static int GetInt(string key)
    {
        // After this step the key exists, so Has can no longer tell a default from a chosen 0.
        if (!Preferences.Has(key))
            SetInt(key, 0);
        return Preferences.GetInt(key);
    }

    /// <summary>
    /// Must stay in step with GetBool, which reads the same key as an integer.
    /// </summary>
    public static void SetBool(string key, bool value) => SetInt(key, value.BoolToInt());

    public static void SetString(string key, string value) => Preferences.SetString(key, value);

    public static void SetInt(string key, int value) => Preferences.SetInt(key, value);

    public static void SetFloat(string key, float value) => Preferences.SetFloat(key, value);
}
