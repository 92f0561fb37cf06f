using Verdane.Protocol;

namespace Verdane.Relay;

/// <summary>Numbers a room's players. Numbers go round, so that an old reference does not soon mean somebody else.</summary>
internal sealed class PlayerNumbers
{
    private int last;

    /// <param name="present">The players in the room.</param>
    /// <param name="remembered">Those who have left objects behind. Their numbers come last: who gets one passes over those objects' ids.</param>
    public int Next(IEnumerable<int> present, IEnumerable<int> remembered)
    {
        var taken = present.ToHashSet();
        var numbers = Enumerable.Range(0, ObjectIds.LastPlayer).Select(step => (last + step) % ObjectIds.LastPlayer + 1);
        var free = numbers.Where(number => !taken.Contains(number)).ToList();
        return last = free.Except(remembered).Append(free[0]).First();
    }
}
