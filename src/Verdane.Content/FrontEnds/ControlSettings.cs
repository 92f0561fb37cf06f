namespace Verdane.Content.FrontEnds;

/// <summary>A front-end's page of the settings, and what reads and writes the values on it.</summary>
internal sealed record ControlSettings(SettingsCategoryValueChanger Changer, Component?[] Rows);
