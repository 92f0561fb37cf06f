namespace Verdane.Engine.UI;

/// <summary>Hides whatever its children draw outside its rectangle.</summary>
public sealed class UiMask : UiComponent
{
    /// <summary>Rounds the corners; a radius of half the size or more makes a circle.</summary>
    public float CornerRadius { get; set => Restyle(ref field, value); }

    /// <summary>How far outside the rectangle things still show.</summary>
    public float Margin { get; set => Restyle(ref field, value); }

    private protected override void Attach(UiNode node) => node.Mask = this;

    private protected override void Detach(UiNode node) => node.Mask = null;
}
