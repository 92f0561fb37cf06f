/*
 * Edits the HUD flags in the user's settings. Each plain switch sets or clears one flag, while the
 * zombie switch picks one of four combinations of two flags. Clicks change the settings in memory
 * at once; SaveSettingValues writes them only if they differ from the copy that SetupOptions took
 * when the controls were last shown.
 */
namespace Verdane.Game.UI;

/// <summary>Which parts of the HUD are shown.</summary>
public sealed class InterfaceSettingsValueChanger : SettingsCategoryValueChanger
{
    private const UserInterfaceDisplaySettings FullZombieInfoSetting =
        UserInterfaceDisplaySettings.ZombieHealth | UserInterfaceDisplaySettings.ZombieInfo;

    /// <summary>
    /// The position in this list is the option's index in the zombieInfo switch, so both the
    /// display and OnZombieInfoChanged depend on the order.
    /// </summary>
    private static readonly List<ZombieInfoInterfaceSettings> ZombieInfoSettingValues =
    [
        new("Settings_EnemyInfoNone", 0),
        new("Settings_EnemyInfoOnlyHealthbar", UserInterfaceDisplaySettings.ZombieHealth),
        new("Settings_EnemyInfoNoHealthbar", UserInterfaceDisplaySettings.ZombieInfo),
        new("Settings_EnemyInfoAll", FullZombieInfoSetting),
    ];

    /// <summary>An on and off switch for each flag.</summary>
    internal Dictionary<UserInterfaceDisplaySettings, MultiOptionsSwitch> switches = [];

    [Wired] internal MultiOptionsSwitch zombieInfo;

    private UserInterfaceDisplaySettings previousSettings;

    public static void SetInterfaceDisplaySetting(UserInterfaceDisplaySettings setting) => Settings.interfaceDisplaySettings |= setting;

    public static void ClearInterfaceDisplaySetting(UserInterfaceDisplaySettings setting) => Settings.interfaceDisplaySettings &= ~setting;

    public static void OnInterfaceDisplayOptionChanged(UserInterfaceDisplaySettings setting, int value)
    {
        if (value == 0)
            ClearInterfaceDisplaySetting(setting);
        else
            SetInterfaceDisplaySetting(setting);
    }

    public static void OnZombieInfoChanged(int value)
    {
        // Both flags are cleared first, since setting only adds. Going from "all" (index 3) to
        // "only healthbar" (index 1) would otherwise leave ZombieInfo on.
        ClearInterfaceDisplaySetting(FullZombieInfoSetting);
        SetInterfaceDisplaySetting(ZombieInfoSettingValues[value].Flag);
    }

    public override void SaveSettingValues()
    {
        // A flag switched off and on again compares equal, so nothing is written.
        if (Settings.interfaceDisplaySettings != previousSettings)
            UserGameSettings.Save();
    }

    protected override void SetupEvents()
    {
        zombieInfo.onClickEvent += OnZombieInfoChanged;
        foreach (var (flag, option) in switches)
            option.onClickEvent += value => OnInterfaceDisplayOptionChanged(flag, value);
    }

    protected override void SetupOptions()
    {
        previousSettings = Settings.interfaceDisplaySettings;
        foreach (var (flag, option) in switches)
            SetupMultiOptionSwitch(option, GetHasFlagPredicate(flag));

        // The mask drops the unrelated HUD flags, which would otherwise keep the stored value from
        // equal entries in the list.
        var stored = ZombieInfoSettingValues.FindIndex(choice => choice.Flag == (previousSettings & FullZombieInfoSetting));
        zombieInfo.SetOptionsLocalized(ZombieInfoSettingValues.Select(choice => choice.DisplayText), stored);
    }

    /// <summary>
    /// Checks the flag now, not when the predicate is called. A set flag yields a predicate that is
    /// true for option 1, so the switch starts on.
    /// </summary>
    private static Predicate<int> GetHasFlagPredicate(UserInterfaceDisplaySettings option) =>
        OptionFor(Settings.interfaceDisplaySettings.HasFlag(option));

    private readonly record struct ZombieInfoInterfaceSettings(string DisplayText, UserInterfaceDisplaySettings Flag);
}
