/*
 * Maps enum values to tag texts and back through one array of enum names, in which a value serves
 * as the index.
 */
namespace Verdane.Game.Foundation;

/// <summary>Between <see cref="GameTags"/> and the tag texts of scene objects.</summary>
public static class TagConverter
{
    /// <summary>
    /// GetTag relies on the values running 0, 1, 2 without gaps, as the names come sorted by value.
    /// </summary>
    private static readonly string[] Tags = Enum.GetNames<GameTags>();

    public static string GetTag(GameTags tag) => Tags[(int)tag];

    public static bool TryGetGameTag(string tag, out GameTags gameTag)
    {
        var index = Array.IndexOf(Tags, tag);
        // A miss gives -1, which becomes value 0 here, so only the returned false tells it from a
        // real match.
        gameTag = (GameTags)Math.Max(index, 0);
        return index >= 0;
    }

    public static SceneObject Tagged(this SceneObject sceneObject, GameTags tag)
    {
        sceneObject.Tag = GetTag(tag);
        return sceneObject;
    }
}
