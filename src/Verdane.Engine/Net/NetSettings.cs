using Verdane.Protocol;

namespace Verdane.Engine.Net;

/// <summary>Where the game goes online, and what it can spawn. A connection reads these as it opens.</summary>
public static class NetSettings
{
    public static RelayAddress Relay { get; set; } = RelayAddress.ThisMachine;

    /// <summary>Players see only the rooms of their own region.</summary>
    public static string Region { get; set; } = "eu";

    /// <summary>Names the way of playing. Games of two front-ends never meet.</summary>
    public static string FrontEnd { get; set; } = "";

    /// <summary>Tells whether others play in rooms that end with this process.</summary>
    public static Func<bool> IsHosting { get; set; } = static () => false;

    /// <summary>How long the relay may be silent before the connection counts as lost.</summary>
    public static TimeSpan Timeout { get; set; } = TimeSpan.FromSeconds(10);

    public static NetTemplates Templates { get; set; } = new([]);

    /// <summary>Where rooms are listed and joined. The layout keeps out games that would misread each other's objects.</summary>
    internal static LobbyId Lobby => new(Region, $"{FrontEnd} {Templates.LayoutHash:X8}");

    /// <summary>Gives the version of the protocol that the relay speaks, or null if it does not answer in time.</summary>
    public static Task<int?> PingRelay(float timeoutSeconds = 2)
    {
        // Opening a socket can take longer than a frame may.
        var relay = Relay;
        return Task.Run(() => RelayPing.SendAsync(relay, TimeSpan.FromSeconds(timeoutSeconds)));
    }
}
