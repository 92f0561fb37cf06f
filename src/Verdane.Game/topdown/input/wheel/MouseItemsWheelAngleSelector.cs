namespace Verdane.Game.TopDown;

/// <summary>The angle of the mouse pointer on the item wheel, from the wheel's hub.</summary>
public sealed class MouseItemsWheelAngleSelector : Component
{
    /// <summary>In the canvas's units, both ends excluded.</summary>
    internal MinMax<float> distanceFromCenter;

    public bool GetSelectedAngle(out float angle)
    {
        var distance = WheelGeometry.Measure(Transform, TopDownCursor.ScreenPosition, out var clockwise);
        var isSelected = distance > distanceFromCenter.Min && distance < distanceFromCenter.Max;
        angle = isSelected ? clockwise : 0;
        return isSelected;
    }
}
