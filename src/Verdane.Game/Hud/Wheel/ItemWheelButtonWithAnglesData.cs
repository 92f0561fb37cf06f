namespace Verdane.Game.Hud;

/// <summary>One sector of a wheel. Angles are degrees clockwise from the top; the sector across the bottom ends above 180.</summary>
public sealed class ItemWheelButtonWithAnglesData(int minAngle, int maxAngle, EquipmentSlotButton button)
{
    public readonly EquipmentSlotButton button = button;

    /// <summary>An edge belongs to no sector.</summary>
    public bool IsInAngle(float angle) => IsBetweenEdges(angle) || (maxAngle > 180 && angle < 0 && IsBetweenEdges(angle + 360));

    private bool IsBetweenEdges(float angle) => angle > minAngle && angle < maxAngle;
}
