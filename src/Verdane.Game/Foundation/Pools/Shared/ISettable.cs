namespace Verdane.Game.Foundation;

/// <summary>Gathers its references once, before a pooled copy's first reset.</summary>
public interface ISettable
{
    void SetReferences();
}
