namespace Verdane.Content.Models;

/// <summary>Randomness that depends only on its arguments, so it is the same on every machine and in any order.</summary>
public static class Hash
{
    /// <summary>A number in [0, 1).</summary>
    public static float Unit(int a, int b, int c = 0) => (Mix(Mix(Mix((uint)a + 0x9E3779B9) ^ (uint)b) ^ (uint)c) >> 8) / 16777216f;

    /// <summary>A number in [-1, 1) that is the same for points within a fraction of a millimetre of each other.</summary>
    public static float Signed(Vector3 point, int salt)
    {
        var cell = Vector3.Round(point * 2048 + new Vector3(0.137f));
        return Unit((int)cell.X + salt * 7919, (int)cell.Y, (int)cell.Z) * 2 - 1;
    }

    public static int Of(string text)
    {
        var value = 0u;
        foreach (var letter in text)
            value = Mix(value ^ letter);
        return (int)(value >> 12);
    }

    private static uint Mix(uint value)
    {
        value = (value ^ (value >> 16)) * 0x7FEB352D;
        value = (value ^ (value >> 15)) * 0x846CA68B;
        return value ^ (value >> 16);
    }
}
