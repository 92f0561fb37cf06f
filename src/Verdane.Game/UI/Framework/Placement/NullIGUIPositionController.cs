namespace Verdane.Game.UI;

/// <summary>For a screen that stays where it is.</summary>
public sealed class NullIGUIPositionController : GUIPositionController
{
    public override void Place(Vector3 targetPosition, Quaternion? rotation = null)
    {
    }
}
