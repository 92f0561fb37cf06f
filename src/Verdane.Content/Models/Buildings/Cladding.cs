namespace Verdane.Content.Models;

/// <summary>What an outside wall is faced with.</summary>
public enum Cladding
{
    Boards,
    Masonry,
    Logs,
    Sheeting,
}
