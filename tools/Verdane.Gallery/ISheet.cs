namespace Verdane.Gallery;

/// <summary>A set of pictures. Every class that implements this is found by its name.</summary>
internal interface ISheet
{
    string Name { get; }

    void Draw(Studio studio);
}
