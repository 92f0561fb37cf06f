namespace Verdane.Engine.UI;

/// <summary>Something that a rectangle draws.</summary>
public abstract class UiVisual : UiComponent
{
    public Color Color { get; set => Restyle(ref field, value); } = Color.White;

    public float Alpha { get => Color.A; set => Color = Color with { A = value }; }

    /// <summary>Multiplies <see cref="Color"/>. Controls show their state with it, which leaves the colour to the game.</summary>
    public Color Tint { get; set => Restyle(ref field, value); } = Color.White;

    /// <summary>Stops the pointer even with no handler on the object, so that what lies behind cannot be clicked.</summary>
    public bool CatchesPointer { get; set; }

    internal abstract void Paint(ref Painter painter);

    private protected override void Attach(UiNode node) => node.Visuals.Add(this);

    private protected override void Detach(UiNode node) => node.Visuals.Remove(this);
}
