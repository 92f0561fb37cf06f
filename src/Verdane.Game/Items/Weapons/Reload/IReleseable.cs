namespace Verdane.Game.Items;

/// <summary>Shows a magazine leaving a gun and a new one going in.</summary>
public interface IReleseable
{
    void PullOut();

    void Insert();
}
