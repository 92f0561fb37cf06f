/*
 * Ties switches and sliders to the user settings through the read and write delegates in two
 * lists. SetupOptions copies settings into the controls, SetupEvents writes each change back into
 * the settings object, and SaveSettingValues stores them.
 */
namespace Verdane.Game.VrPlayer;

/// <summary>How the player moves, turns and wears things in a headset.</summary>
public sealed class VrSettingsValueChanger : SettingsCategoryValueChanger
{
    internal List<Choice> choices = [];
    internal List<Amount> amounts = [];

    public override void SaveSettingValues() => UserGameSettings.Save();

    protected override void SetupEvents()
    {
        foreach (var choice in choices)
            choice.Control.onClickEvent += option => choice.Write(Settings, option);
        foreach (var amount in amounts)
            amount.Control.Changed.Add(value => amount.Write(Settings, value));
    }

    protected override void SetupOptions()
    {
        // A stored index outside the list still selects an option: with three options, 7 becomes 2
        // and -1 becomes 0. Options needs at least one entry, or Math.Clamp throws.
        foreach (var choice in choices)
            choice.Control.SetOptionsLocalized(choice.Options, Math.Clamp(choice.Read(Settings), 0, choice.Options.Count - 1));
        foreach (var amount in amounts)
            amount.Control.SetQuietly(amount.Read(Settings));
    }

    /// <param name="Options">The keys of their texts.</param>
    public sealed record Choice(
        MultiOptionsSwitch Control, IReadOnlyList<string> Options, Func<UserGameSettingsData, int> Read, Action<UserGameSettingsData, int> Write);

    public sealed record Amount(Slider Control, Func<UserGameSettingsData, float> Read, Action<UserGameSettingsData, float> Write);
}
