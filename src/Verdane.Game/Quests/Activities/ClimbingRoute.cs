namespace Verdane.Game.Quests;

/// <summary>A wall that the player goes up by using its holds, to the spot at its top.</summary>
public sealed class ClimbingRoute : Component
{
    public readonly WiredEvent OnClimbed = new();

    [Wired] internal PointerTarget holds;
    [Wired] internal Transform top;

    /// <summary>What the climb takes, in seconds of sprinting.</summary>
    internal float effort = 4.5f;

    protected override void OnCreate() => holds.OnInteractEvent += OnInteract;

    private void OnInteract(bool isPressed)
    {
        if (!isPressed || PlayerIdentity.LocalPlayerInstance is not { PlayerStaminaController: var stamina } player)
            return;
        if (stamina.IsFatigued && !PlayerAbilitiesManager.Instance.GetAbility(PlayerAbilityType.Climbing))
            return;

        stamina.BonusType = BonusType.ClimbingStaminaCostReduction;
        stamina.ConsumeStamina(effort);
        player.MoveToPosition(top.Position);
        OnClimbed.Raise();
    }
}
