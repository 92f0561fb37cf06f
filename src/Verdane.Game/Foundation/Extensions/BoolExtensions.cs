/*
 * Null is kept as -1, false as 0 and true as 1; reading goes by sign, so 5 also counts as true.
 */
namespace Verdane.Game.Foundation;

/// <summary>Booleans as the preference store keeps them.</summary>
public static class BoolExtensions
{
    public static bool? IntToNullableBool(this int value) => value < 0 ? null : value > 0;

    public static int NullableBoolToInt(this bool? value) => value?.BoolToInt() ?? -1;

    /// <summary>
    /// A stored -1 reads as false here, which loses the unset state.
    /// </summary>
    public static bool IntToBool(this int value) => value > 0;

    public static int BoolToInt(this bool value) => value ? 1 : 0;
}
