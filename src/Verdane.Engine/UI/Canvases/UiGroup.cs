namespace Verdane.Engine.UI;

/// <summary>Fades, disables or lets the pointer through everything inside it. Nested groups combine, and so do several of one object.</summary>
public sealed class UiGroup : UiComponent
{
    public float Alpha { get; set => Restyle(ref field, Scalar.Clamp(value, 0f, 1f)); } = 1;

    public bool Interactable { get; set => Restyle(ref field, value); } = true;

    public bool BlocksPointer { get; set => Restyle(ref field, value); } = true;

    /// <summary>Lets the pointer through whenever this is true at the moment of a press, which the input just before it may have decided.</summary>
    public Func<bool>? LetsThroughWhile { get; set; }

    /// <summary>The next group of the same object, if it has several.</summary>
    internal UiGroup? Next { get; private set; }

    /// <summary>Hides everything inside it without stopping its components, or brings it back.</summary>
    public void Show(bool isShown)
    {
        Alpha = isShown ? 1 : 0;
        Interactable = BlocksPointer = isShown;
    }

    private protected override void Attach(UiNode node) => (Next, node.Group) = (node.Group, this);

    private protected override void Detach(UiNode node)
    {
        if (node.Group == this)
            node.Group = Next;
        for (var other = node.Group; other is not null; other = other.Next)
        {
            if (other.Next == this)
                other.Next = Next;
        }

        Next = null;
    }
}
