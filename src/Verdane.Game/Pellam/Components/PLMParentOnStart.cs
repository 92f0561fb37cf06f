namespace Verdane.Game.Pellam;

/// <summary>Moves below another object once everything is there.</summary>
public class PLMParentOnStart : Component
{
    public SceneObject? Parent { get; set; }

    public bool WorldPositionStays { get; set; } = true;

    protected override void OnStart()
    {
        if (Parent.Exists())
            Object.SetParent(Parent, WorldPositionStays);
    }
}
