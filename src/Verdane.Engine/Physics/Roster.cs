using System.Runtime.InteropServices;

namespace Verdane.Engine.Physics;

/// <summary>A set that is walked like an array. Adding and removing take constant time, and the order is repeatable.</summary>
internal sealed class Roster<T> where T : class
{
    private readonly List<T> members = [];
    private readonly Dictionary<T, int> places = new(ReferenceEqualityComparer.Instance);

    public ReadOnlySpan<T> Members => CollectionsMarshal.AsSpan(members);

    public void Add(T member)
    {
        if (places.TryAdd(member, members.Count))
            members.Add(member);
    }

    /// <summary>The last member takes the freed place, so a loop that removes must run backwards.</summary>
    public void Remove(T member)
    {
        if (!places.Remove(member, out var place))
            return;

        var last = members[^1];
        members[place] = last;
        members.RemoveAt(members.Count - 1);
        if (last != member)
            places[last] = place;
    }
}
