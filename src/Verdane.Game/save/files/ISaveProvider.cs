namespace Verdane.Game.Save;

/// <summary>A place where the user's save is kept.</summary>
public interface ISaveProvider
{
    /// <summary>Providers are asked for the save in ascending order.</summary>
    int Order { get; }

    /// <summary>Never throws: a provider reports its own failures.</summary>
    void Save(UserSave data);

    /// <summary>Gives the save, if there is one, and the text it was read from.</summary>
    Task<(UserSave? save, string? rawText)> Load();

    void CreateBackup();
}
