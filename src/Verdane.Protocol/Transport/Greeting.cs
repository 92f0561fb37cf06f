namespace Verdane.Protocol;

/// <summary>The bytes that open a connection, and that the relay echoes to a ping.</summary>
public static class Greeting
{
    public static ReadOnlySpan<byte> Bytes => [(byte)'V', (byte)'R', (byte)'D', Limits.Version];
}
