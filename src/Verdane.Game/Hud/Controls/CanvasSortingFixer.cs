namespace Verdane.Game.Hud;

/// <summary>Dips a canvas's order for a frame whenever it is shown, so that it is sorted anew among its equals.</summary>
public sealed class CanvasSortingFixer : Component
{
    [Wired] internal UiCanvas canvas;

    private int defaultSortingOrder;

    protected override void OnCreate() => defaultSortingOrder = canvas.Order;

    protected override void OnEnable() => StartRoutine(Dip());

    protected override void OnDisable() => StopRoutines();

    private IEnumerator<Wait> Dip()
    {
        canvas.Order = defaultSortingOrder - 1;
        yield return Wait.Frame;
        canvas.Order = defaultSortingOrder;
    }
}
