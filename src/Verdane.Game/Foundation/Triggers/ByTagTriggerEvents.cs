namespace Verdane.Game.Foundation;

/// <summary>Counts only colliders with one tag.</summary>
public sealed class ByTagTriggerEvents : TriggerEvents
{
    internal GameTags targetTag;

    protected override bool Counts(Collider other, bool isEntering) => other.Object.CompareTag(targetTag);
}
