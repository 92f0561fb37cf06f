using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>The holds of a wall, for hands that have learnt to climb. The climb counts once they let go on top of it.</summary>
public sealed class ClimbingHoldsController : Component
{
    private const float Slack = 0.4f;

    [Wired] internal ClimbingRoute route;
    [Wired] internal Transform edge;
    internal List<PLMGrabbable> holds = [];

    protected override void OnCreate() => holds.ForEach(hold => hold.HandFullReleased.Wire(OnReleased));

    protected override void OnStart()
    {
        PlayerAbilitiesManager.Instance.OnAbilityValueChanged += _ => UpdateHolds();
        UpdateHolds();
    }

    private void UpdateHolds()
    {
        var canClimb = PlayerAbilitiesManager.Instance.GetAbility(PlayerAbilityType.Climbing);
        holds.ForEach(hold => hold.CanBeGrabbed = canClimb);
    }

    private void OnReleased()
    {
        if (PlayerIdentity.LocalPlayerInstance is { } player && player.MovementTransformRoot.Position.Y > edge.Position.Y - Slack)
            route.OnClimbed.Raise();
    }
}
