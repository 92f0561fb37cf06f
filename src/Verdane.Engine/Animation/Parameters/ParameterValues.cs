namespace Verdane.Engine.Animation;

/// <summary>One player's parameters: so few that a search beats a table. Doubles hold every int and float exactly.</summary>
internal sealed class ParameterValues
{
    private (int Hash, double Value)[] entries = new (int, double)[16];
    private int count;

    public double this[MotionParameter parameter]
    {
        get => IndexOf(parameter.Hash) is var index && index < count ? entries[index].Value : parameter.Initial;
        set
        {
            var index = IndexOf(parameter.Hash);
            if (index == count && count++ == entries.Length)
                Array.Resize(ref entries, entries.Length * 2);

            entries[index] = (parameter.Hash, value);
        }
    }

    public void Clear() => count = 0;

    private int IndexOf(int hash)
    {
        var index = 0;
        while (index < count && entries[index].Hash != hash)
            index++;

        return index;
    }
}
