namespace Verdane.Game.Hud;

/// <summary>Knows when the local player is in the thick of a fight, where the HUD has to step back.</summary>
public sealed class CloseQuarters : SceneSingleton<CloseQuarters>
{
    private const int FramesBetweenChecks = 10;
    private const int Throng = 3;
    private const float Reach = 4.5f;

    /// <summary>Keeps the HUD from flickering while enemies come and fall.</summary>
    private const float SecondsToCalmDown = 1.5f;

    private float endTime;

    public static bool IsFighting => Current is { } fight && Time.Now < fight.endTime;

    protected override void OnFrame()
    {
        if (Time.Frame % FramesBetweenChecks == 0 && PlayerIdentity.LocalPlayerInstance is { IsAlive: true } player && IsThronged(player))
            endTime = Time.Now + SecondsToCalmDown;
    }

    private static bool IsThronged(PlayerController player)
    {
        var near = 0;
        foreach (var enemy in ZombieManager.Instance.Enemies)
        {
            var distance = Vector3.DistanceSquared(enemy.Transform.Position, player.MovementTransformRoot.Position);
            if (distance < Reach * Reach && enemy.IsAlive && enemy.Require<Enemy>().IsAggroed)
                near++;
        }

        return near >= Throng;
    }
}
