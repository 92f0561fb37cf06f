/*
 * Sorts members by their west edges and sweeps over them, so that each is tested only against
 * those that come close in X. SortWestToEast fills three parallel arrays in sweep order, FindPairs
 * scans them, and AddPair keeps a pair only if both members mind each other. Arrays and list are
 * reused, so a result holds only until the next call.
 */
namespace Verdane.Engine.Navigation;

/// <summary>Finds, once a step, who is near whom.</summary>
internal sealed class Neighbourhood
{
    /// <summary>The widest gap between two members at which they still mind each other.</summary>
    private const float Range = 1.5f;

    private const float FloorGap = 1.5f;

    private readonly List<(CrowdMember First, CrowdMember Second)> pairs = new(4096);
    private float[] westEdges = [];
    private int[] order = [];
    private Vector4[] discs = [];

    /// <summary>Sweeps from west to east. Two obstacles never make a pair.</summary>
    public List<(CrowdMember First, CrowdMember Second)> FindPairs(List<CrowdMember> members)
    {
        SortWestToEast(members);
        pairs.Clear();
        for (var i = 0; i < members.Count; i++)
        {
            var disc = discs[i];
            // Edges ascend, so the first one out of range ends the scan: a disc at X 2 with radius
            // 0.5 stops at edges beyond 4.
            for (var j = i + 1; j < members.Count && westEdges[j] <= disc.X + disc.W + Range; j++)
            {
                var offset = discs[j] - disc;
                var reach = disc.W + discs[j].W + Range;
                if (offset.X * offset.X + offset.Z * offset.Z < reach * reach && MathF.Abs(offset.Y) < FloorGap)
                    AddPair(members[order[i]], members[order[j]]);
            }
        }

        return pairs;
    }

    private void AddPair(CrowdMember first, CrowdMember second)
    {
        if (first.Minds(second) && second.Minds(first))
            pairs.Add((first, second));
    }

    private void SortWestToEast(List<CrowdMember> members)
    {
        // Nothing is copied over, as the loops below refill the arrays; they may stay longer than
        // the member count.
        if (order.Length < members.Count)
            (westEdges, order, discs) = (new float[members.Capacity], new int[members.Capacity], new Vector4[members.Capacity]);

        for (var i = 0; i < members.Count; i++)
        {
            westEdges[i] = members[i].Spot.Position.X - members[i].Radius;
            order[i] = i;
        }

        Array.Sort(westEdges, order, 0, members.Count);
        for (var i = 0; i < members.Count; i++)
            discs[i] = new Vector4(members[order[i]].Spot.Position, members[order[i]].Radius);
    }
}
