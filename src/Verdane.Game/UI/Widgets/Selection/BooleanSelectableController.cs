namespace Verdane.Game.UI;

/// <summary>A pair of buttons for yes and no.</summary>
public abstract class BooleanSelectableController : SelectableController<bool>;
