namespace Verdane.Engine.UI;

/// <summary>Content that has a natural size, such as a text or a layout.</summary>
public interface IMeasurable
{
    float MeasureWidth();

    float MeasureHeight(float width);
}
