namespace Verdane.Game.Items;

/// <summary>An item that changes once it has left the hand as a throw.</summary>
public interface IThrowableItem
{
    void SetupThrowValues();
}
