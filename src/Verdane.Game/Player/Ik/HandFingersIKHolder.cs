/*
 * Copies a pose finger by finger from another holder into this one. The clearing and the events
 * come before the first finger moves, so listeners run ahead of the new pose.
 */
namespace Verdane.Game.Player;

/// <summary>A pose of five fingers. An item has the one it is held with, and a hand copies it.</summary>
public sealed class HandFingersIKHolder : Component
{
    public readonly WiredEvent onBeforeSetIK = new();

    [Wired] internal TargetAndHintConstraints thumb;
    [Wired] internal TargetAndHintConstraints index;
    [Wired] internal TargetAndHintConstraints middle;
    [Wired] internal TargetAndHintConstraints ring;
    [Wired] internal TargetAndHintConstraints little;

    public event Action? OnClearedIK;

    public event Action? OnBeforeSetFingers;

    /// <summary>
    /// Zip pairs fingers by their place in this array, so a changed order changes which finger
    /// copies which. It is built on first use and then kept.
    /// </summary>
    private TargetAndHintConstraints[] Fingers => field ??= [thumb, index, middle, ring, little];

    public void SetFingersTransformsPositionsRotations(HandFingersIKHolder handFingersIKHolderToSet, bool useLocalPosition)
    {
        ClearIK();
        OnBeforeSetFingers?.Invoke();
        foreach (var (finger, model) in Fingers.Zip(handFingersIKHolderToSet.Fingers))
        {
            finger.SetPositions(model, useLocalPosition);
            finger.SetRotations(model);
        }
    }

    public void ClearIK()
    {
        onBeforeSetIK.Raise();
        OnClearedIK?.Invoke();
    }
}
