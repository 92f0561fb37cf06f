using System.Runtime.CompilerServices;

namespace Verdane.Engine.Scenes;

/// <summary>A component's place in each of the four per-frame lists, counted from 1; 0 where it is not listed.</summary>
[InlineArray(4)]
internal struct HookSlots
{
    private int first;
}
