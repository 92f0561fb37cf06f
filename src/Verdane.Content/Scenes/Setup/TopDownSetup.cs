namespace Verdane.Content.Scenes;

/// <summary>The top-down front-end.</summary>
internal sealed class TopDownSetup : AreaSetup
{
}
