using Verdane.Protocol;

namespace Verdane.Relay.Tests;

/// <summary>A message that a hostile game sends.</summary>
/// <param name="IsLarge">Whether it says as much as it may.</param>
/// <param name="IsOwn">Whether it is about the sender's own objects, if it names any.</param>
internal sealed record Deed(ToRelay Kind, bool IsLarge, bool IsOwn)
{
    private static readonly ToRelay[] Kinds = Enum.GetValues<ToRelay>();

    public static Deed Any(Random random) => new(Kinds[random.Next(Kinds.Length)], random.Next(2) == 0, random.Next(2) == 0);

    public override string ToString() => $"{Kind}({(IsLarge ? "large" : "small")}, {(IsOwn ? "own" : "others'")})";
}
