namespace Verdane.Content.Screens;

/// <summary>What a page is on. By it a screen that is a page is told from one that leaves the world in view.</summary>
internal sealed class PageBackdrop : Image;
