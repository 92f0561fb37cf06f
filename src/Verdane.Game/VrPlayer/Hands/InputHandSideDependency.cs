/*
 * Merges a right-hand and a left-hand action into one pair of events that carry the side. Nothing
 * is raised until AssignInputEvents(true) hooks the four handlers to the actions, and
 * AssignInputEvents(false) unhooks them; IsHeld reads the actions directly and works without that.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Tells of two actions, one for each hand, which hand it was.</summary>
public sealed class InputHandSideDependency
{
    [Wired] internal BoundAction rightHandInput;
    [Wired] internal BoundAction leftHandInput;

    public event Action<PLMHandSide>? InputPerfomed;

    public event Action<PLMHandSide>? InputCanceled;

    public bool IsHeld(PLMHandSide side) => (side == PLMHandSide.Right ? rightHandInput : leftHandInput).IsHeld;

    public void AssignInputEvents(bool shouldAssign)
    {
        // Removed even when about to be added, so that a second call with true does not raise each
        // event twice.
        rightHandInput.Performed -= OnRightPerformed;
        rightHandInput.Cancelled -= OnRightCancelled;
        leftHandInput.Performed -= OnLeftPerformed;
        leftHandInput.Cancelled -= OnLeftCancelled;
        if (!shouldAssign)
            return;

        rightHandInput.Performed += OnRightPerformed;
        rightHandInput.Cancelled += OnRightCancelled;
        leftHandInput.Performed += OnLeftPerformed;
        leftHandInput.Cancelled += OnLeftCancelled;
    }

    private void OnRightPerformed(BoundAction action) => InputPerfomed?.Invoke(PLMHandSide.Right);

    private void OnRightCancelled(BoundAction action) => InputCanceled?.Invoke(PLMHandSide.Right);

    private void OnLeftPerformed(BoundAction action) => InputPerfomed?.Invoke(PLMHandSide.Left);

    private void OnLeftCancelled(BoundAction action) => InputCanceled?.Invoke(PLMHandSide.Left);
}
