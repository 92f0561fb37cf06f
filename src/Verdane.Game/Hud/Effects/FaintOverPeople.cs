namespace Verdane.Game.Hud;

/// <summary>Turns a part of the interface faint while an enemy or an islander stands behind it. It still takes the pointer.</summary>
public sealed class FaintOverPeople : Component
{
    private const float FadeSeconds = 0.2f;
    private const float Faint = 0.6f;

    [Wired] internal UiGroup part;

    protected override void OnFrame() =>
        part.Alpha = Scalar.Approach(part.Alpha, IsOverSomebody(UiRect.Of(part.Object)) ? Faint : 1, Time.Delta / FadeSeconds);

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
