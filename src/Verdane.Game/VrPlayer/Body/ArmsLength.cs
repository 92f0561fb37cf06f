namespace Verdane.Game.VrPlayer;

/// <summary>
/// Shows a creature no nearer to the player's eyes than an arm's length, however far it leans in and however hard the crowd behind it
/// pushes, and beyond what the player reads. Only its figure stands back, on this screen alone: it walks and strikes as it does everywhere.
/// </summary>
[RunOrder(RunOrderAttribute.Late)]
public sealed class ArmsLength : Component
{
    private const float ReturnSpeed = 1;

    [Wired] internal Transform model;

    /// <summary>What must not fill the view.</summary>
    internal List<Transform> parts = [];
    internal float distance = 1;

    private IHealthStats? health;
    private float setback;

    protected override void OnCreate() => health = Get<IHealthStats>();

    protected override void OnEnable() => setback = 0;

    protected override void OnLateFrame()
    {
        // A body stays where it fell.
        if (Camera.Main is not { } eyes || health is { IsAlive: false })
            return;

        var here = eyes.Transform.Position;
        var away = (Transform.Position - here).Flat;
        var least = MathF.Max(distance, WindowBoardPlacer.DistanceBehindBoard ?? 0);
        var needed = away.LengthSquared() < 4 * least * least ? SetbackFrom(here, away.Normalized, least) : 0;
        if (needed == 0 && setback == 0)
            return;

        setback = MathF.Max(needed, setback - ReturnSpeed * Time.Delta);
        model.LocalPosition = model.Parent!.ToLocalDirection(away.Normalized * setback);
    }

    /// <summary>How far the figure has to step back for all its parts to be far enough.</summary>
    private float SetbackFrom(Vector3 eyes, Vector3 away, float least)
    {
        var needed = 0f;
        var shown = model.Position - model.Parent!.Position;
        foreach (var part in parts)
        {
            var way = part.Position - shown - eyes;
            var along = Vector3.Dot(way, away);
            var missing = least * least - way.LengthSquared() + along * along;
            if (missing > 0)
                needed = MathF.Max(needed, MathF.Sqrt(missing) - along);
        }

        return needed;
    }
}
