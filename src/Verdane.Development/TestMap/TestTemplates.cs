/*
 * Builds the test props: a target that measures damage, a sphere that reports hits and a camera on
 * a stick. Each template's function assembles the children first and then hands them to the
 * components that use them.
 */
namespace Verdane.Development;

internal static class TestTemplates
{
    /// <summary>
    /// Serves as both maximum and current health, so the target starts full. It still fits an int,
    /// which ends a little above 2.1 billion.
    /// </summary>
    private const int Unbreakable = 1_000_000_000;

    /// <summary>Takes any damage from any weapon, and says how much it was.</summary>
    public static readonly Template DamageTarget = new("DamageTarget", root =>
    {
        PracticeTargets.OfferToAim(root).Add(new NetObject());
        root.Child("Body").Add(Targets.Dummy);
        var hull = root.Child("Hull").OnLayer(LayerType.Enemy);
        // Centred at half its height, the capsule reaches from 0 to 1.8, so it stands on the
        // root's ground level.
        hull.Add(new CapsuleCollider { Radius = 0.32f, Height = 1.8f, Center = new(0, 0.9f, 0) });
        FrontEnd.Current.Fittings.AddAimPoint(root, root.Child("Chest").At(0, 1.15f, 0).Transform);
        var health = root.Add(new DestroyableObjectHealth { maxHp = Unbreakable, hp = Unbreakable, canRegenerateHp = true });

        // The panel starts hidden and is handed to the counter below, together with its five
        // labels.
        var panel = root.Child("Figures").At(0, 3, 0).Inactive();
        panel.WorldPanel(0.006f * FrontEnd.Current.Fittings.Enlarged(2.7f), Ui.Plate(
            Ui.Heading().As(out var rate),
            Ui.Text().As(out var time),
            Ui.Text().As(out var total),
            Ui.Text().As(out var uses),
            Ui.Small().As(out var end)).Width(150)).FacesCamera = true;
        root.Add(new DevDPSCounter
        {
            healthStats = health,
            statsPanel = panel,
            dpsInfo = rate,
            useTimeInfo = time,
            totalDamageInfo = total,
            usesInfo = uses,
            disableAfterInfo = end,
        });
    });

    /// <summary>Starts and ends a recording when it is hit. Nobody bumps into it.</summary>
    public static readonly Template RecorderSphere = new("RecorderSphere", root =>
    {
        PracticeTargets.OfferToAim(root).Add(new ReceiveDamageEvents());
        var ball = root.Child("Ball").OnLayer(LayerType.HitBox);
        ball.Add(TestModels.Sphere);
        // Uses the same 0.16 as the model's ball. Change both together, or hits no longer match
        // what is seen.
        ball.Add(new SphereCollider { Radius = 0.16f });
        FrontEnd.Current.Fittings.AddAimPoint(root, ball.Transform);
    });

    public static readonly Template SelfieStick = new("SelfieStick", root =>
    {
        // The stick hangs under the camera, so it moves, shows and hides with it.
        var camera = root.Child("Camera").At(0, 0.55f, -0.35f).Turned(0, pitch: 9).Inactive();
        camera.Add(DevelopmentCameras.New());
        camera.Child("Stick").Add(TestModels.SelfieStick);
    });
}
