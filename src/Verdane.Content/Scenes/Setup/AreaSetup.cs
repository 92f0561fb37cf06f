namespace Verdane.Content.Scenes;

/// <summary>What one area of the game adds to the shared scenes and to the player. Everything is built asleep and wakes together.</summary>
internal abstract class AreaSetup
{
    /// <summary>The templates that this area spawns over the network.</summary>
    public virtual IEnumerable<Template> NetTemplates() => [];

    /// <summary>The boot scene, which also holds whatever is kept across scenes.</summary>
    public virtual void Boot(SceneDraft scene) { }

    public virtual void Menu(SceneDraft scene) { }

    public virtual void Map(SceneDraft scene, BuiltIsland island) { }

    /// <summary>Once every area has added to a scene: the place to refer to other areas' components.</summary>
    public virtual void Link(SceneDraft scene) { }

    public virtual void Player(PlayerDraft player) { }

    /// <summary>Once every area has added to the player.</summary>
    public virtual void LinkPlayer(PlayerDraft player) { }
}
