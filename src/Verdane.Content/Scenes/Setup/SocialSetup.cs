namespace Verdane.Content.Scenes;

/// <summary>Chat and friends.</summary>
internal sealed class SocialSetup : AreaSetup
{
}
