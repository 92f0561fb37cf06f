using System.Security.Cryptography;
using System.Text;

namespace Verdane.Protocol;

/// <summary>Asks to enter a room. If there is none of that name, it is made with this size, scene, properties and key.</summary>
/// <param name="Key">Stands for the password: see <see cref="KeyFor"/>.</param>
public sealed record JoinRequest(LobbyId Lobby, string Name, Guid Key, int MaxPlayers, int Scene, RoomProperties Properties)
{
    /// <summary>
    /// Derives a room's key from its password; empty for none. Traffic is not encrypted and people reuse passwords, so the password
    /// itself never leaves the machine.
    /// </summary>
    public static Guid KeyFor(string roomName, string password) => password.Length == 0
        ? Guid.Empty
        : new Guid(Rfc2898DeriveBytes.Pbkdf2(password, Encoding.UTF8.GetBytes($"room:{roomName}"), 50_000, HashAlgorithmName.SHA256, 16));

    public void Write(WireWriter writer) => Properties.Write(Lobby.Write(writer).Name(Name).Token(Key).Count(MaxPlayers).Signed(Scene));

    public static JoinRequest Read(ref WireReader reader) => new(
        LobbyId.Read(ref reader),
        reader.Name(),
        reader.Token(),
        reader.Count(Limits.PlayersInRoom),
        reader.Signed(),
        RoomProperties.Read(ref reader));

    public override string ToString() => $"{Lobby.Region}/{Name}";
}
