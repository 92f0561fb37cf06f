namespace Verdane.Game.Pellam;

/// <summary>Whose heading the movement stick follows.</summary>
public enum PlayerDirectionMode
{
    Camera = 0,
    LeftController = 1,
    RightController = 2,
}
