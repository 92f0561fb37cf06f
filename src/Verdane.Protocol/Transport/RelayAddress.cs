using System.Globalization;

namespace Verdane.Protocol;

/// <summary>Where a relay listens.</summary>
public readonly record struct RelayAddress(string Host, int Port)
{
    public const int DefaultPort = 24816;

    public static RelayAddress ThisMachine { get; } = Loopback(DefaultPort);

    public static RelayAddress Loopback(int port) => new("127.0.0.1", port);

    /// <summary>Reads <c>HOST</c> or <c>HOST:PORT</c>; an IPv6 address goes in square brackets.</summary>
    public static bool TryParse(string text, out RelayAddress address)
    {
        var isValid = Uri.TryCreate($"udp://{text}", UriKind.Absolute, out var uri)
            && uri is { IdnHost: not "", PathAndQuery: "/", Port: not 0 };
        address = isValid ? new RelayAddress(uri!.IdnHost, uri.Port < 0 ? DefaultPort : uri.Port) : default;
        return isValid;
    }

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{(Host.Contains(':') ? $"[{Host}]" : Host)}:{Port}");
}
