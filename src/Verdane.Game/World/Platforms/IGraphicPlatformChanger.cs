namespace Verdane.Game.World;

/// <summary>Something that differs between the graphic variants of a map.</summary>
public interface IGraphicPlatformChanger
{
    void ChangeGraphicPlatform(GraphicPlatform platform);
}
