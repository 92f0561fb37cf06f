namespace Verdane.Engine.Rendering;

/// <summary>The pictures that a thing has to be drawn into.</summary>
[Flags]
internal enum DrawPasses
{
    None = 0,
    Picture = 1,
    Shadow = 2,
}
