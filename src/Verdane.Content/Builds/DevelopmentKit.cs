namespace Verdane.Content.Builds;

/// <summary>What the developers' program adds to the game. The one that players get has no kit to install, and so none of its tools.</summary>
internal abstract class DevelopmentKit : AreaSetup
{
    private static DevelopmentKit? installed;

    /// <summary>Null in a release.</summary>
    public static DevelopmentKit? Current => App.IsDevelopmentBuild ? installed : null;

    /// <summary>All items that developers can have.</summary>
    public abstract ItemsCollection Catalogue { get; }

    public static void Install(DevelopmentKit kit) => installed = kit;

    /// <summary>The scenes beyond those of a release.</summary>
    public abstract IEnumerable<SceneDefinition> Scenes(FrontEnd frontEnd);
}
