namespace Verdane.Development;

/// <summary>Makes an object count as the local player in a development scene.</summary>
public sealed class TestLocalPlayer : Component, ILocalPlayer
{
    public bool IsLocalPlayer => true;
}
