namespace Verdane.Game.World;

/// <summary>A shared waypoint's agent, which joins the maps only once the waypoint has spawned.</summary>
public sealed class WayPointAgent : MapAgent
{
    public void StartAddToMapCoroutine() => Register();

    protected override void OnEnable() { }
}
