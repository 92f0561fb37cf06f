namespace Verdane.Game.UI;

/// <summary>Stands between a group of controls and the user's settings.</summary>
public interface ISettingsValueChanger
{
    /// <summary>Saving will apply graphics settings anew, which the screen covers with the loading popup.</summary>
    bool RequireLoading { get; }

    void SaveSettingValues();
}
