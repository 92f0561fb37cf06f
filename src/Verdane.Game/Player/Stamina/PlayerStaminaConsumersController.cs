/*
 * Asks each consumer once a frame whether it uses stamina and charges the shared StaminaController
 * for those that do; regeneration is requested only in a frame where none did. While enabled, it
 * also passes changes of fatigue on to the consumers.
 */
namespace Verdane.Game.Player;

/// <summary>Charges stamina for whatever uses it, and lets it come back in frames in which nothing does.</summary>
public sealed class PlayerStaminaConsumersController : Component
{
    [Wired] internal StaminaController staminaController;
    internal List<IStaminaConsumer> staminaConsumers = [];

    protected override void OnEnable()
    {
        foreach (var consumer in staminaConsumers)
            staminaController.OnFatigueSet += consumer.OnFatigueSet;
    }

    protected override void OnDisable()
    {
        foreach (var consumer in staminaConsumers)
            staminaController.OnFatigueSet -= consumer.OnFatigueSet;
    }

    protected override void OnFrame()
    {
        var shouldRegenerateStamina = true;
        foreach (var consumer in staminaConsumers)
        {
            if (!consumer.IsUsingStamina(out var cost))
                continue;
            // Must come before ConsumeStamina, which reads it to find this consumer's discount.
            staminaController.BonusType = consumer.BonusType;
            staminaController.ConsumeStamina(cost);
            shouldRegenerateStamina = false;
        }

        if (shouldRegenerateStamina)
            staminaController.RegenerateStamina();
    }
}
