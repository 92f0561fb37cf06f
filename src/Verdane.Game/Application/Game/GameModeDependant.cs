namespace Verdane.Game.Application;

/// <summary>A value for each game mode. A row may serve both; the first that fits wins.</summary>
public sealed class GameModeDependant<T>
{
    internal List<EnumToData<GameModeType, T>> valuePerGamemode = [];

    public GameModeDependant()
    {
    }

    public GameModeDependant(T both) => valuePerGamemode = [new(GameModeType.Story | GameModeType.PVP, both)];

    public GameModeDependant(T story, T pvp) => valuePerGamemode = [new(GameModeType.Story, story), new(GameModeType.PVP, pvp)];

    /// <summary>For what belongs to the current room.</summary>
    public T Value => GetValue(RoomSettingsController.Current is { IsRoomPVP: true } ? GameModeType.PVP : GameModeType.Story);

    /// <summary>For what belongs to the current character, who in a PVP room played alone is the story's.</summary>
    public T CharacterValue => GetValue(PlayerSaveController.CurrentPlayerSave is { IsPvp: true } ? GameModeType.PVP : GameModeType.Story);

    /// <summary>The type's default when no row fits.</summary>
    public T GetValue(GameModeType gameMode) => valuePerGamemode.ValueFor(gameMode);
}
