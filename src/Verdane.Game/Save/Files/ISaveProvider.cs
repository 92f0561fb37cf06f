namespace Verdane.Game.Save;

/// <summary>A place where the user's save is kept.</summary>
public interface ISaveProvider
{
    /// <summary>Providers are asked for the save in ascending order.</summary>
    int Order { get; }

    /// <summary>The key of a text for the player, if the last load did not find all that was saved.</summary>
    string? LoadProblem { get; }

    /// <summary>Takes the save as it is now, and gives whether it has been stored. Never throws.</summary>
    Task<bool> Save(UserSave data);

    /// <summary>Gives the save, if there is one, and the text it was read from.</summary>
    Task<(UserSave? save, string? rawText)> Load();

    void CreateBackup();
}
