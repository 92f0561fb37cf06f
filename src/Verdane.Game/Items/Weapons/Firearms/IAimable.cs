namespace Verdane.Game.Items;

/// <summary>A weapon that is aimed from a point on it.</summary>
public interface IAimable
{
    Transform GetFirePoint();
}
