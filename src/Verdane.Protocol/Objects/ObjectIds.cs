namespace Verdane.Protocol;

/// <summary>
/// How object ids are made without asking the relay. A spawned object's id is its spawner's number and a serial; a scene object's is
/// a hash that every peer arrives at, with the top bit set. Players count from 1, so 0 means nobody and no object.
/// </summary>
public static class ObjectIds
{
    public const int LastPlayer = (1 << (31 - SerialBits)) - 1;
    public const int LastSerial = (1 << SerialBits) - 1;

    private const int SerialBits = 20;
    private const uint SceneBit = 1u << 31;

    public static uint Spawned(int player, int serial) => (uint)((player << SerialBits) | serial);

    public static uint InScene(uint hash) => hash | SceneBit;

    public static bool IsInScene(uint id) => (id & SceneBit) != 0;

    public static int SpawnerOf(uint id) => IsInScene(id) ? 0 : (int)(id >> SerialBits);
}
