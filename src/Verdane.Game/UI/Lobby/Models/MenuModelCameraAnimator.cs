/*
 * Keeps the chosen framing and passes it to the motion player as the Mode integer, so the enum's
 * numbers are part of the contract with the motions.
 */
namespace Verdane.Game.UI;

/// <summary>Moves a stage's camera between its framings.</summary>
public sealed class MenuModelCameraAnimator : Component, IMotionDriver
{
    public static readonly IntParameter Mode = new("Mode");
    public static readonly TriggerParameter Reset = new("Reset");

    [Wired] internal MotionPlayer animator;

    public IEnumerable<MotionParameter> DrivenParameters => [Mode, Reset];

    public MenuModelCamMode CurrentCameraMode
    {
        get;
        set
        {
            field = value;
            animator.Set(Mode, (int)value);
        }
    }

    public void SetModelsCamMode(MenuModelCamMode type) => CurrentCameraMode = type;

    public void ResetCamera()
    {
        if (CurrentCameraMode == MenuModelCamMode.Normal)
            return;

        // Mode already reads 0 when Reset fires, so the trigger never meets the old framing.
        CurrentCameraMode = MenuModelCamMode.Normal;
        animator.Fire(Reset);
    }
}
