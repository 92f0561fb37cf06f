/*
 * Looks each frame at the revolver in the local player's dominant hand, and raises Passed when the
 * one seen open in the frame before is now shut.
 */
namespace Verdane.Game.VrWeapons;

/// <summary>Notices a player nearby who shuts a revolver that was open.</summary>
public sealed class RevolverDrill : Component
{
    internal float reach = 10;

    private RevolverChamberClosedCondition? open;

    public WiredEvent Passed { get; } = new();

    protected override void OnFrame()
    {
        var held = PlayerIdentity.LocalPlayerInstance is { } player
            && Vector3.Distance(player.MovementTransformRoot.Position, Transform.Position) < reach
            ? player.Inventory.DominantHandItem?.Get<RevolverChamberClosedCondition>()
            : null;
        // With nothing held, null != false is true, which clears the remembered revolver below.
        var isShut = held?.CheckCondition() != false;
        if (isShut && held is not null && held == open)
            Passed.Raise();
        open = isShut ? null : held;
    }
}
