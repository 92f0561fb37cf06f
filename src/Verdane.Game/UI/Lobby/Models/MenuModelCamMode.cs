namespace Verdane.Game.UI;

/// <summary>How the menu's camera frames the character.</summary>
public enum MenuModelCamMode
{
    Normal = 0,
    Face = 1,
    Back = 2,
}
