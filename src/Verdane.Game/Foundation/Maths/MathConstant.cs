/*
 * Gives the Unix epoch as a DateTime of UTC kind.
 */
namespace Verdane.Game.Foundation;

public static class MathConstant
{
    public static readonly DateTime Epoch = DateTime.UnixEpoch;
}
