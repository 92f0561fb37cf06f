/*
 * Compares a scene object's tag text with the text that TagConverter gives for a game tag; the
 * list form stops at the first match and gives false for an empty list.
 */
namespace Verdane.Game.Foundation;

/// <summary>Tests an object against the game's tags.</summary>
public static class TagComparator
{
    public static bool CompareTag(this SceneObject sceneObject, GameTags tag) => sceneObject.Tag == TagConverter.GetTag(tag);

    public static bool CompareTag(this SceneObject sceneObject, IReadOnlyList<GameTags> tags)
    {
        for (var index = 0; index < tags.Count; index++)
        {
            if (sceneObject.CompareTag(tags[index]))
                return true;
        }

        return false;
    }
}
