namespace Verdane.Protocol;

/// <summary>The sizes that game and relay agree on. Nothing read from the network may exceed them.</summary>
public static class Limits
{
    /// <summary>Raise this with every change to a message: the relay turns other versions away.</summary>
    public const int Version = 10;

    public const int TicksPerSecond = 30;

    public const int NameLength = 64;
    public const int PlayersInRoom = 64;
    public const int RoomProperties = 16;
    public const int RoomPropertyBytes = 160;
    public const int ListedRooms = 500;

    public const int ObjectsInRoom = 16_384;
    public const int NestedObjects = 255;
    public const int WordsInObject = 4096;
    public const int CallBytes = 512;
    public const int VoiceFrameBytes = 400;

    public const int ChatMessageLength = 500;
    public const int ChatHistory = 100;
    public const int ChatChannelsInClient = 16;
}
