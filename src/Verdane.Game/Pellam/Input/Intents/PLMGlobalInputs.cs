/*
 * Copies both controllers' axes and button states once a frame, so that callers such as
 * PLMControllerEvents can ask by hand and button. It runs at an early order, and until its OnFrame
 * has run, readers get the values of the frame before.
 */
namespace Verdane.Game.Pellam;

/// <summary>Both controllers' values of this frame, for what has no player at hand to ask.</summary>
[RunOrder(RunOrderAttribute.Early + 20)]
public sealed class PLMGlobalInputs : SceneSingleton<PLMGlobalInputs>
{
    /// <summary>
    /// Indexed by the button's number, so the values of PLMButtons must run from 0 without gaps.
    /// With a gap, the highest button would fall outside the array.
    /// </summary>
    private readonly PLMButtonState[] leftStates = new PLMButtonState[Enum.GetValues<PLMButtons>().Length];
    private readonly PLMButtonState[] rightStates = new PLMButtonState[Enum.GetValues<PLMButtons>().Length];

    public float LeftTrigger { get; private set; }

    public float LeftGrip { get; private set; }

    public float RightTrigger { get; private set; }

    public float RightGrip { get; private set; }

    public Vector2 LeftJoystickAxis { get; private set; }

    public Vector2 LeftTrackpadAxis { get; private set; }

    public Vector2 RightJoystickAxis { get; private set; }

    public Vector2 RightTrackpadAxis { get; private set; }

    protected override bool DontDestroySingletonOnLoad => true;

    /// <summary>
    /// A side other than Left reads the right hand.
    /// </summary>
    public PLMButtonState GetButtonState(PLMHandSide side, PLMButtons button) =>
        (side == PLMHandSide.Left ? leftStates : rightStates)[(int)button];

    protected override void OnFrame()
    {
        var (left, right) = (PLMInputManager.Instance.LeftController, PLMInputManager.Instance.RightController);
        (LeftTrigger, LeftGrip, RightTrigger, RightGrip) = (left.Trigger, left.Grip, right.Trigger, right.Grip);
        (LeftJoystickAxis, LeftTrackpadAxis) = (left.JoystickAxis, left.TrackpadAxis);
        (RightJoystickAxis, RightTrackpadAxis) = (right.JoystickAxis, right.TrackpadAxis);
        // Both arrays have the same length, so one loop fills them.
        for (var button = 0; button < leftStates.Length; button++)
        {
            leftStates[button] = left.StateOf((PLMButtons)button);
            rightStates[button] = right.StateOf((PLMButtons)button);
        }
    }
}
