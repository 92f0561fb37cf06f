/*
 * Listens from creation to destruction for a new local player, runs the optional effect at that
 * player's movement root, then raises its own event, even when no effect is set.
 */
namespace Verdane.Game.Player;

/// <summary>Greets each new local player with an effect.</summary>
public sealed class LocalPlayerEffectCallback : Component
{
    public readonly WiredEvent OnPlayerInstanceChanged = new();

    internal EffectBase? effectToRun;

    protected override void OnCreate() => PlayerIdentity.OnLocalPlayerInstanceChange += Greet;

    protected override void OnDestroy() => PlayerIdentity.OnLocalPlayerInstanceChange -= Greet;

    private void Greet()
    {
        effectToRun?.RunEffect(PlayerIdentity.LocalPlayerInstance?.MovementTransformRoot);
        OnPlayerInstanceChanged.Raise();
    }
}
