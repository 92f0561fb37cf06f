namespace Verdane.Game.Items;

/// <summary>A thing in the world that can be put into the backpack.</summary>
public interface ICollectable
{
    void Collect();
}
