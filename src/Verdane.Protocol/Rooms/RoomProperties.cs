namespace Verdane.Protocol;

/// <summary>What a room says about itself. Everyone in the lobby can read it.</summary>
public sealed class RoomProperties : Dictionary<string, RoomValue>
{
    /// <summary>The players' level, which alone may change. By the rest they have chosen the room, so that stays as it was opened.</summary>
    public const string Level = "LVL";

    public void Merge(RoomProperties changes)
    {
        foreach (var (key, value) in changes)
            this[key] = value;
    }

    /// <summary>Throws if a room says so much about itself that others would be missing from the lobby's list.</summary>
    public void CheckSize()
    {
        var writer = new WireWriter();
        Write(writer);
        if (Count > Limits.RoomProperties || writer.Length > Limits.RoomPropertyBytes)
            throw new WireException("a room was given too many properties");
    }

    public void Write(WireWriter writer)
    {
        writer.Count(Count);
        foreach (var (key, value) in this)
        {
            writer.Name(key).Bool(value.IsText);
            if (value.Text is { } text)
                writer.Name(text);
            else
                writer.Signed(value.Number);
        }
    }

    public static RoomProperties Read(ref WireReader reader)
    {
        var properties = new RoomProperties();
        for (var left = reader.Count(Limits.RoomProperties); left > 0; left--)
        {
            var key = reader.Name();
            properties[key] = reader.Bool() ? reader.Name() : reader.Signed();
        }

        return properties;
    }
}
