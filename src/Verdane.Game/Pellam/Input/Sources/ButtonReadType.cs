namespace Verdane.Game.Pellam;

/// <summary>How a feature's value becomes pressed or not.</summary>
public enum ButtonReadType
{
    None = 0,
    Binary = 1,
    Axis1D = 2,
    Axis2DUp = 3,
    Axis2DDown = 4,
    Axis2DLeft = 5,
    Axis2DRight = 6,
}
