namespace Verdane.Engine.Rendering;

/// <summary>Keeps a crowd cheap: only the figures nearest the focus are drawn in full. It goes by the crowd of the frame before.</summary>
internal sealed class FigureBudget
{
    private readonly List<float> distances = [];
    private float reach = float.PositiveInfinity;

    public void Begin(int fineFigures)
    {
        distances.Sort();
        reach = distances.Count > fineFigures ? (distances[fineFigures - 1] + distances[fineFigures]) / 2 : float.PositiveInfinity;
        distances.Clear();
    }

    public bool Admits(float distance)
    {
        distances.Add(distance);
        return distance <= reach;
    }
}
