namespace Verdane.Game.World;

/// <summary>Decides by platform whether some visuals cast shadows.</summary>
public sealed class LightPropertiesGraphicPlatformChanger : GraphicPlatformChanger<bool>
{
    internal List<Visual> renderersToChange = [];

    protected override void Apply(bool castsShadows) => renderersToChange.ForEach(visual => visual.CastsShadows = castsShadows);
}
