namespace Verdane.Game.Hud;

/// <summary>
/// Turns the surfaces of a part of the interface faint while an enemy or an islander stands behind it. What is written there stays.
/// </summary>
public sealed class FaintOverPeople : Component
{
    private const float FadeSeconds = 0.2f;
    private const float Faint = 0.55f;

    internal List<UiVisual> surfaces = [];

    private float alpha = 1;

    protected override void OnFrame()
    {
        alpha = Scalar.Approach(alpha, IsOverSomebody(UiRect.Of(Object)) ? Faint : 1, Time.Delta / FadeSeconds);
        foreach (var surface in surfaces)
            surface.Alpha = alpha;
    }

    private static bool IsOverSomebody(UiRect rect)
    {
        foreach (var enemy in ZombieManager.Instance.Enemies)
        {
            if (enemy.IsAlive && rect.Hides(enemy.Transform.Position))
                return true;
        }

        foreach (var islander in NPCList.Instance.npcs)
        {
            if (islander.Talker.IsLive && rect.Hides(islander.Talker.Transform.Position))
                return true;
        }

        return false;
    }
}
