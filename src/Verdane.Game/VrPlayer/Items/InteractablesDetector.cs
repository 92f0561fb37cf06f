namespace Verdane.Game.VrPlayer;

/// <summary>Has the items round the player stand out a little.</summary>
public sealed class InteractablesDetector : Component
{
    protected override void OnTriggerEnter(Collider other) => other.GetInParents<IHighlightableObject>()?.OnDetectEnter();

    protected override void OnTriggerExit(Collider other) => other.GetInParents<IHighlightableObject>()?.OnDetectExit();
}
