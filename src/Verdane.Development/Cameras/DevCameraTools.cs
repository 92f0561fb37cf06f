/*
 * Passes the panel's buttons on to DevCameraController and writes the current camera's field of
 * view and offset into the labels. The labels are read back from the controller after each change,
 * so they stay true when it ignores a change because no development camera is on. While enabled,
 * this also listens to OnCammeraChange, which covers a switch made by key.
 */
using System.Globalization;

namespace Verdane.Development;

/// <summary>The panel's controls of the development cameras.</summary>
public sealed class DevCameraTools : Component
{
    [Wired] internal DevCameraController devCameraController;
    [Wired] internal Label fovText;
    [Wired] internal Label offsetXText;
    [Wired] internal Label offsetYText;
    [Wired] internal Label offsetZText;

    public void ChangeFOV(float change)
    {
        devCameraController.ChangeFOV(change);
        UpdateFOVValue();
    }

    public void ChangeOffset(float x, float y, float z)
    {
        devCameraController.ChangeOffset(x, y, z);
        UpdateOffsetValue();
    }

    /// <summary>
    /// One axis at a time: 0.2 becomes a move by (0.2, 0, 0) in the camera's local space.
    /// </summary>
    public void ChangeOffsetX(float value) => ChangeOffset(value, 0, 0);

    public void ChangeOffsetY(float value) => ChangeOffset(0, value, 0);

    public void ChangeOffsetZ(float value) => ChangeOffset(0, 0, value);

    public void DisableCamera()
    {
        devCameraController.DisableCamera();
        DevReport.Say("The camera is the game's own again.");
    }

    public void EnableThirdPersonCamera()
    {
        devCameraController.EnableThirdPersonCamera();
        DevReport.Say("The camera follows the player.");
    }

    public void EnableSelfieStickCamera()
    {
        devCameraController.EnableSelfieStickCamera();
        DevReport.Say("The camera stands where the player looked.");
    }

    public void UpdateFOVValue() => fovText.Text = Shown("FOV", devCameraController.CameraFOV);

    public void UpdateOffsetValue()
    {
        var offset = devCameraController.CameraOffset;
        offsetXText.Text = Shown("X", offset.X);
        offsetYText.Text = Shown("Y", offset.Y);
        offsetZText.Text = Shown("Z", offset.Z);
    }

    protected override void OnEnable()
    {
        // Fills the labels at once, for the camera may have changed while nobody listened.
        UpdateFOVValue();
        UpdateOffsetValue();
        devCameraController.OnCammeraChange += UpdateFOVValue;
        devCameraController.OnCammeraChange += UpdateOffsetValue;
    }

    protected override void OnDisable()
    {
        // Undoes what OnEnable added, or each reopening would refresh the labels once more per
        // change.
        devCameraController.OnCammeraChange -= UpdateFOVValue;
        devCameraController.OnCammeraChange -= UpdateOffsetValue;
    }

    /// <summary>
    /// Two decimals at most hide the rounding errors of repeated steps: 2.3000002 reads "Y: 2.3".
    /// The invariant culture keeps the decimal point the same on every machine.
    /// </summary>
    private static string Shown(string name, float value) => $"{name}: {value.ToString("0.##", CultureInfo.InvariantCulture)}";
}
