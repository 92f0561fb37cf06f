namespace Verdane.Game.UI;

/// <summary>What a view is told when it is shown. Each view defines its own.</summary>
public interface IMenuViewData;
