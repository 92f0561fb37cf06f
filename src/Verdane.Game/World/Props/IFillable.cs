namespace Verdane.Game.World;

/// <summary>Something that is filled by pouring.</summary>
public interface IFillable
{
    event Action? OnRefill;

    bool IsFull { get; }

    void Fill(bool shouldFill);

    void ForceRefill();
}
