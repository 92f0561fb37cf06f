namespace Verdane.Engine.UI;

/// <summary>What must be done again in a part of the tree.</summary>
[Flags]
internal enum Staleness
{
    None = 0,
    Paint = 1,
    Layout = 2,
}
