/*
 * Listens to the wired action from start to destruction and passes it on only while the flag,
 * false at first, was last set to true through SetInteractionState.
 */
namespace Verdane.Game.UI;

/// <summary>Reports an input, but only while it is allowed to.</summary>
public sealed class VRInteractButton : Component
{
    [Wired] internal ActionReference Interact;

    private bool isCan;

    public event Action? OnInteract;

    public void SetInteractionState(bool state) => isCan = state;

    protected override void OnStart() => Interact.Action?.Performed += OnPerformed;

    protected override void OnDestroy() => Interact.Action?.Performed -= OnPerformed;

    private void OnPerformed(BoundAction action)
    {
        if (isCan)
            OnInteract?.Invoke();
    }
}
