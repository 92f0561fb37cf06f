namespace Verdane.Game.Pellam;

/// <summary>Over which part of its way a pulled thing turns.</summary>
public enum ForceRotationStyle
{
    RotateOverDistance,
    RotateOverRemaining,
}
