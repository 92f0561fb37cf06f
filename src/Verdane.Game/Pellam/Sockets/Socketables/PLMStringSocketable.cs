/*
 * Carries the name that PLMStringSocketFilter compares; a blank one fits no filter.
 */
namespace Verdane.Game.Pellam;

public sealed class PLMStringSocketable : PLMSocketable
{
    public string SocketType { get; set; } = "";
}
