namespace Verdane.Engine.UI;

/// <summary>Fades, disables or lets the pointer through everything inside it. Nested groups combine.</summary>
public sealed class UiGroup : UiComponent
{
    public float Alpha { get; set => Restyle(ref field, Scalar.Clamp(value, 0f, 1f)); } = 1;

    public bool Interactable { get; set => Restyle(ref field, value); } = true;

    public bool BlocksPointer { get; set => Restyle(ref field, value); } = true;

    /// <summary>Hides everything inside it without stopping its components, or brings it back.</summary>
    public void Show(bool isShown)
    {
        Alpha = isShown ? 1 : 0;
        Interactable = BlocksPointer = isShown;
    }

    private protected override void Attach(UiNode node) => node.Group = this;

    private protected override void Detach(UiNode node) => node.Group = null;
}
