namespace Verdane.Game.Foundation;

/// <summary>Gives its visuals one colour drawn from a gradient.</summary>
public sealed class MaterialColorRandomizer : Component
{
    internal List<Visual> renderers = [];
    internal Gradient colorsScope = new();

    public void Randomize()
    {
        var color = colorsScope.Evaluate(Rng.Value());
        renderers.ForEach(visual => visual.OwnMaterial().Color = color);
    }

    protected override void OnStart() => Randomize();
}
