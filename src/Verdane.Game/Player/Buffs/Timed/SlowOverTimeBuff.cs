namespace Verdane.Game.Player;

/// <summary>Slows a player down for as long as it lasts.</summary>
public sealed class SlowOverTimeBuff : BuffLogic
{
    public override BuffType Type => BuffType.SlowPercent;

    public override void Apply(float value, SceneObject target) => target.GetInParents<PlayerController>()?.AddSpeedPercent(-value);

    public override void Remove(float value, SceneObject target) => Apply(-value, target);
}
