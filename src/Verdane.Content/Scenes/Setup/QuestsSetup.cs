namespace Verdane.Content.Scenes;

/// <summary>Quests, people and tutorials.</summary>
internal sealed class QuestsSetup : AreaSetup
{
}
