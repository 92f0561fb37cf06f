using System.Runtime.CompilerServices;

namespace Verdane.Game.Save;

/// <summary>
/// Moves values to the preference store or from it, so that one list of keys serves both ways. A missing key changes nothing.
/// </summary>
internal readonly struct PreferenceExchange(bool writes)
{
    public void Number(string key, ref int value)
    {
        if (writes)
            Preferences.SetInt(key, value);
        else
            value = Preferences.GetInt(key, value);
    }

    public void Number(string key, ref float value)
    {
        if (writes)
            Preferences.SetFloat(key, value);
        else
            value = Preferences.GetFloat(key, value);
    }

    public void Flag(string key, ref bool value)
    {
        var number = value.BoolToInt();
        Number(key, ref number);
        value = number == 1;
    }

    public void Choice<T>(string key, ref T value) where T : struct, Enum
    {
        var number = Unsafe.BitCast<T, int>(value);
        Number(key, ref number);
        value = Unsafe.BitCast<int, T>(number);
    }
}
