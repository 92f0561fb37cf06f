using System.Diagnostics.CodeAnalysis;

namespace Verdane.Game.Quests;

/// <summary>An activity's area and its sign on the map.</summary>
public sealed record SideActivityOnMap(SideActivityAreaController Area, MapAgent? MapAgent)
{
    [MemberNotNullWhen(true, nameof(MapAgent))]
    public bool HasMapAgent => MapAgent is not null;
}
