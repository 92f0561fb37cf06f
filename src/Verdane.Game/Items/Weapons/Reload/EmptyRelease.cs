namespace Verdane.Game.Items;

/// <summary>For guns without a magazine to show.</summary>
public sealed class EmptyRelease : Component, IReleseable
{
    public void PullOut()
    {
    }

    public void Insert()
    {
    }
}
