/*
 * Shows the string's mesh at rest and a line of three points during a pull. The bow's events only
 * choose which of the two is enabled; OnLateFrame places the points while the line is.
 */
namespace Verdane.Game.TopDown;

/// <summary>Swaps a bow's straight string for one that runs through the archer's hand while it is drawn.</summary>
public sealed class TopDownBowString : Component
{
    [Wired] internal TopDownBowController bowController;
    [Wired] internal MeshVisual straight;
    [Wired] internal LineVisual drawn;

    protected override void OnEnable()
    {
        // A pull may have been cut short by disabling, so the string starts at rest.
        LetGo();
        bowController.OnStartPull += Draw;
        bowController.OnStopPull += LetGo;
        bowController.OnStopUse += LetGo;
    }

    protected override void OnDisable()
    {
        bowController.OnStartPull -= Draw;
        bowController.OnStopPull -= LetGo;
        bowController.OnStopUse -= LetGo;
    }

    protected override void OnLateFrame()
    {
        if (!drawn.Enabled || bowController.BowBehaviour.OwnersPlayerController is not { } archer)
            return;
        var bounds = straight.Mesh!.Bounds;
        drawn.PointCount = 3;
        // The ends are the middle of the mesh's top and bottom in its own space, so the string has
        // to run along its local Y axis.
        drawn.Points[0] = straight.Transform.ToWorldPoint(bounds.Center with { Y = bounds.Max.Y });
        drawn.Points[1] = archer.ModelData.HandDataRight.handTransform.Position;
        drawn.Points[2] = straight.Transform.ToWorldPoint(bounds.Center with { Y = bounds.Min.Y });
    }

    private void Draw() => (straight.Enabled, drawn.Enabled) = (false, true);

    private void LetGo() => (straight.Enabled, drawn.Enabled) = (true, false);
}
