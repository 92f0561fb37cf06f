using System.Net;
using System.Security.Cryptography;
using Verdane.Protocol;

namespace Verdane.Relay;

/// <summary>
/// Gives each address and port a <see cref="Countersign"/> of its own. It follows from them, the time and a secret, so that the relay keeps nothing
/// for those who never come back.
/// </summary>
internal sealed class Countersigns
{
    /// <summary>How long one is given out. It is right for as long again.</summary>
    private const long Milliseconds = 30_000;

    private readonly byte[] secret = RandomNumberGenerator.GetBytes(HMACSHA256.HashSizeInBytes);

    private static long Now => Environment.TickCount64 / Milliseconds;

    public byte[] For(IPEndPoint sender) => At(Now, sender);

    public bool IsRight(ReadOnlySpan<byte> countersign, IPEndPoint sender) =>
        countersign.Length == Countersign.Length
        && (CryptographicOperations.FixedTimeEquals(countersign, At(Now, sender))
            || CryptographicOperations.FixedTimeEquals(countersign, At(Now - 1, sender)));

    private byte[] At(long time, IPEndPoint sender)
    {
        byte[] source = [.. BitConverter.GetBytes(time), .. BitConverter.GetBytes(sender.Port), .. sender.Address.GetAddressBytes()];
        return HMACSHA256.HashData(secret, source)[..Countersign.Length];
    }
}
