namespace Verdane.Content.Scenes;

/// <summary>The player's template while the areas of the game add to it.</summary>
internal sealed class PlayerDraft(SceneObject root, FrontEnd frontEnd)
{
    /// <summary>The networked object, which says who the player is.</summary>
    public SceneObject Root { get; } = root;

    /// <summary>
    /// What walks, which may be the root itself. The models, the triggers and whatever else has a place on the player are on it or below it.
    /// </summary>
    public SceneObject Walker => Find<CharacterCapsule>().Object;

    /// <summary>For what only the player's own peer needs. It wakes once the player is known to be that peer's.</summary>
    public SceneObject Local => field ??= Walker.Child("Local").Inactive();

    public FrontEnd FrontEnd { get; } = frontEnd;

    public T Find<T>() where T : class =>
        Root.GetInChildren<T>(includeInactive: true) ?? throw new InvalidOperationException($"The player has no {typeof(T).Name}.");

    public List<T> FindAll<T>() where T : class => Root.GetAllInChildren<T>(includeInactive: true);
}
