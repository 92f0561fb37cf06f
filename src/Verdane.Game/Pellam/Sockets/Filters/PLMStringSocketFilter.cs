namespace Verdane.Game.Pellam;

/// <summary>Compares names without regard to upper and lower case.</summary>
public sealed class PLMStringSocketFilter : PLMSocketFilter
{
    public string SocketType { get; set; } = "";

    public override bool IsValid(PLMSocketable socketable) =>
        !string.IsNullOrWhiteSpace(SocketType)
        && socketable is PLMStringSocketable named
        && string.Equals(named.SocketType, SocketType, StringComparison.InvariantCultureIgnoreCase);
}
