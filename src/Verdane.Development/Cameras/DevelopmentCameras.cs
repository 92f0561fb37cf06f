/*
 * Builds a rig that holds the controller, with the third-person camera below it, so that moving
 * the rig carries the camera along. Then it makes the tools and a panel page whose buttons and
 * steppers call them. The controller comes before the tools, and the tools before the steppers,
 * because each is handed to the next.
 */
namespace Verdane.Development;

/// <summary>Cameras that see the player from outside, and the page that steers them.</summary>
internal static class DevelopmentCameras
{
    /// <summary>In front of the player's own.</summary>
    private const int Order = 50;

    public static Camera New() => new() { FieldOfView = 55, Near = 0.05f, Far = 400, Order = Order };

    public static void AddPage(SceneDraft scene, DevPanel panel)
    {
        var rig = scene.Child("Development cameras");
        // Starts inactive, and is switched on by DevCameraController.ChangeCamera when chosen. Its
        // place here is the offset that the X, Y and Z steppers change.
        var behind = rig.Child("ThirdPerson").At(0, 2.1f, -3.6f).Inactive().Add(New());
        var controller = rig.Add(new DevCameraController
        {
            thirdPersonCamera = behind,
            selfieStickObject = TestTemplates.SelfieStick,
            changeMapButton = ActionReference.Global("DevShoot"),
        });

        var tools = new DevCameraTools { devCameraController = controller };
        // The out argument puts the stepper's label straight into the tools' field, where
        // UpdateFOVValue writes to it.
        var view = Stepper("FOV", 5, tools.ChangeFOV, out tools.fovText);
        var right = Stepper("X", 0.2f, tools.ChangeOffsetX, out tools.offsetXText);
        var up = Stepper("Y", 0.2f, tools.ChangeOffsetY, out tools.offsetYText);
        var ahead = Stepper("Z", 0.2f, tools.ChangeOffsetZ, out tools.offsetZText);
        panel.Page("Camera", Icons.Eye,
            Ui.Tools("Look at the player", Ui.Commands(
                Ui.Command("From behind", tools.EnableThirdPersonCamera),
                Ui.Command("From a selfie stick", tools.EnableSelfieStickCamera),
                Ui.Command("As in play", tools.DisableCamera)),
                Ui.Small(Ui.Literal("F2 changes between the two."))),
            Ui.Tools("Lens and place", Ui.Commands(view, right, up, ahead)).With(tools));
    }

    private static StepperParts Stepper(string name, float step, Action<float> change, out Label value)
    {
        var stepper = Ui.Stepper(Icons.Minus, Icons.Plus).Named(name);
        // Both buttons share one step with opposite signs: for the field of view they call
        // change(-5) and change(5), so 55 becomes 50 or 60.
        stepper.Previous.OnClick(() => change(-step));
        stepper.Next.OnClick(() => change(step));
        value = stepper.Value;
        return stepper;
    }
}
