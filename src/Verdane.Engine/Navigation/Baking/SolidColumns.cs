namespace Verdane.Engine.Navigation;

/// <summary>A tile and its margin as a grid of columns, each a rising list of the stretches that geometry fills.</summary>
internal sealed class SolidColumns(int size)
{
    public const int None = -1;

    private readonly int[] lowest = new int[size * size];
    private Stretch[] stretches = new Stretch[size * size * 2];
    private int count;

    public ref readonly Stretch this[int index] => ref stretches[index];

    public int LowestIn(int column) => lowest[column];

    public void Clear()
    {
        Array.Fill(lowest, None);
        count = 0;
    }

    /// <summary>Fills a stretch of a column, merging it with those it touches.</summary>
    public void Fill(int column, Stretch added)
    {
        if (count == stretches.Length)
            Array.Resize(ref stretches, count * 2);

        ref var link = ref lowest[column];
        while (link != None && stretches[link].Bottom <= added.Top)
        {
            ref var other = ref stretches[link];
            if (other.Top < added.Bottom)
            {
                link = ref other.Above;
            }
            else
            {
                added.Absorb(other);
                link = other.Above;
            }
        }

        added.Above = link;
        link = count;
        stretches[count++] = added;
    }
}
