namespace Verdane.Game.UI;

/// <summary>A row of squares, one lit for each rank.</summary>
public sealed class UpgradeSquaresManager : Component
{
    /// <summary>Every image below it if left empty.</summary>
    internal List<Image> squares = [];

    internal Color inactviceColor;
    internal Color activeColor;

    public void activateSquares(int count)
    {
        Object.SetActive(true);
        Paint(count);
    }

    public void deactivateSquares() => Paint(0);

    private void Paint(int litCount)
    {
        if (squares.Count == 0)
            Object.GetAllInChildren(squares, includeInactive: true);
        foreach (var (index, square) in squares.Index())
            square.Color = index < litCount ? activeColor : inactviceColor;
    }
}
