namespace Verdane.Engine.UI;

/// <summary>Fades, disables or lets the pointer through everything inside it. Nested groups combine.</summary>
public sealed class UiGroup : UiComponent
{
    public float Alpha { get; set => Restyle(ref field, Scalar.Clamp(value, 0f, 1f)); } = 1;

    public bool Interactable { get; set => Restyle(ref field, value); } = true;

    public bool BlocksPointer { get; set => Restyle(ref field, value); } = true;

    private protected override void Attach(UiNode node) => node.Group = this;

    private protected override void Detach(UiNode node) => node.Group = null;
}
