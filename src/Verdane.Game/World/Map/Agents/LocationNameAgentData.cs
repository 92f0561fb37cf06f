namespace Verdane.Game.World;

/// <summary>Names an area of the map and the levels of its enemies.</summary>
public sealed class LocationNameAgentData : Component
{
    internal string locationNameKey = "";
    internal bool enableRange = true;
    internal int minLevel;
    internal int maxLevel;

    public string LocationNameLocalizationKey => locationNameKey;

    public string LocationLevelRange
    {
        get
        {
            if (!enableRange)
                return "";

            var added = RoomSettingsController.Instance.CurrentRoomSettings.MonstersLevelToAdd;
            return $"{minLevel + added}-{maxLevel + added}";
        }
    }
}
