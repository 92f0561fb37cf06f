namespace Verdane.Game.UI;

/// <summary>The waiting dots, for the label on its own object.</summary>
public sealed class LoadingDotsInText : LoadingDotsInLabel;
