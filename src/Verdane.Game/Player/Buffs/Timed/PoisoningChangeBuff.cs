/*
 * Changes the stat in Apply and leaves it changed when the buff ends, because the inherited Remove
 * is empty.
 */
namespace Verdane.Game.Player;

/// <summary>Raises a player's poisoning once.</summary>
public sealed class PoisoningChangeBuff : BuffLogic
{
    public override BuffType Type => BuffType.Posioning;

    public override void Apply(float value, SceneObject target) =>
        target.GetInParents<PlayerController>()?.PlayerNeedsController.GetController(PlayerStatType.Poisoning)?.Change(value);
}
