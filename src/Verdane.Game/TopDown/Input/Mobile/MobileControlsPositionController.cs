/*
 * Copies the offsets of the HUD elements below this object to and from Preferences, as two floats
 * under each element's SaveKey, so elements sharing a key would overwrite each other. Resetting
 * changes only the elements; the stored values stay until SavePositions is called.
 */
namespace Verdane.Game.TopDown;

/// <summary>Keeps where the player has dragged the HUD elements below it.</summary>
public sealed class MobileControlsPositionController : Component
{
    /// <summary>
    /// Searched for on first use and then kept, so elements added later are left out.
    /// </summary>
    private List<IHudElement> Elements => field ??= Object.GetAllInChildren<IHudElement>(includeInactive: true);

    public void SavePositions()
    {
        foreach (var element in Elements)
        {
            Preferences.SetFloat(element.SaveKey + "_x", element.OffsetPosition.X);
            Preferences.SetFloat(element.SaveKey + "_y", element.OffsetPosition.Y);
        }
    }

    public void ResetPositions() => Elements.ForEach(element => element.OffsetPosition = Vector2.Zero);

    public void LoadPositions()
    {
        foreach (var element in Elements)
        {
            element.OffsetPosition =
                new Vector2(Preferences.GetFloat(element.SaveKey + "_x"), Preferences.GetFloat(element.SaveKey + "_y"));
        }
    }

    protected override void OnStart() => LoadPositions();
}
