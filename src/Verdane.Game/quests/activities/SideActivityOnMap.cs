/*
 * Pairs a side activity's area with its map agent, which may be null.
 */
namespace Verdane.Game.Quests;

public sealed record SideActivityOnMap(SideActivityAreaController Area, MapAgent? MapAgent);
