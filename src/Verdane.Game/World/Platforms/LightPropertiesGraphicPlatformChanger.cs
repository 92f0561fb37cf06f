namespace Verdane.Game.World;

/// <summary>Decides by platform whether some visuals cast shadows.</summary>
public sealed class LightPropertiesGraphicPlatformChanger : GraphicPlatformChanger<LightProperties>
{
    internal List<Visual> renderersToChange = [];

    protected override void Apply(LightProperties properties) =>
        renderersToChange.ForEach(visual => visual.CastsShadows = properties.CastsShadows);
}
