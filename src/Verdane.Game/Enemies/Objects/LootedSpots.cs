namespace Verdane.Game.Enemies;

/// <summary>Remembers where chests were opened, so that walking off and coming back does not fill them again.</summary>
public sealed class LootedSpots : SceneSingleton<LootedSpots>
{
    private const float SameSpot = 0.5f;

    internal float restockSeconds = 900;

    private readonly List<(Vector3 Position, float Time)> looted = [];

    public void Add(Vector3 position) => looted.Add((position, Time.Now));

    public bool Contains(Vector3 position)
    {
        looted.RemoveAll(spot => Time.Now > spot.Time + restockSeconds);
        return looted.Exists(spot => Vector3.Distance(spot.Position, position) < SameSpot);
    }
}
