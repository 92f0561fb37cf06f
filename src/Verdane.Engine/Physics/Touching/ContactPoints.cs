using System.Runtime.CompilerServices;

namespace Verdane.Engine.Physics;

/// <summary>Room for the points of one contact.</summary>
[InlineArray(Capacity)]
internal struct ContactPoints
{
    public const int Capacity = 4;

    private Vector3 first;
}
