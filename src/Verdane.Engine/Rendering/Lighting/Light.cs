namespace Verdane.Engine.Rendering;

/// <summary>A source of light. It lights the picture of every camera that sees its object's layer.</summary>
public abstract class Light : Component
{
    public Color Color { get; set; } = Color.White;

    /// <summary>At one, a surface that faces the light shows about its own colour.</summary>
    public float Intensity { get; set; } = 1;

    protected override void OnEnable() => RenderWorld.Current.Lights.Add(this);

    protected override void OnDisable() => RenderWorld.Current.Lights.Remove(this);
}
