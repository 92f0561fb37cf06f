namespace Verdane.Game.World;

/// <summary>Keeps the icons of neighbouring things apart. Those that are drawn on top stay in place, and the others make way.</summary>
internal sealed class MapIconCrowd
{
    private const int MostMoves = 6;

    private readonly List<Member> members = [];

    public void Add(Member member)
    {
        var index = members.FindIndex(other => other.Pool.SortingIndex > member.Pool.SortingIndex);
        members.Insert(index < 0 ? members.Count : index, member);
    }

    public void Remove(Transform icon) => members.RemoveAll(member => member.Icon == icon);

    public void Spread(MapMarkersPlacer placer)
    {
        for (var index = 0; index < members.Count; index++)
        {
            var place = placer.WorldPositionToMap(members[index].Target);
            for (var moves = 0; moves < MostMoves && FindOverlap(index, place) is { } overlap; moves++)
                place += overlap;

            members[index].Icon.LocalPosition = new Vector3(place, 0);
        }
    }

    /// <summary>The shortest way out from under the icon that covers this place most, of those placed before.</summary>
    private Vector2? FindOverlap(int index, Vector2 place)
    {
        var (deepest, wayOut) = (0.01f, default(Vector2?));
        for (var other = 0; other < index; other++)
        {
            var away = place - members[other].Icon.LocalPosition.XY;
            var distance = away.Length();
            var depth = members[other].Pool.Radius + members[index].Pool.Radius - distance;
            if (depth > deepest)
                (deepest, wayOut) = (depth, (distance > 0 ? away / distance : Vector2.UnitX) * depth);
        }

        return wayOut;
    }

    public readonly record struct Member(Transform Target, Transform Icon, MapIconPool Pool);
}
