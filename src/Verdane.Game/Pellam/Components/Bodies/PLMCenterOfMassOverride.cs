namespace Verdane.Game.Pellam;

/// <summary>Puts the weight of its body where content wants it.</summary>
public class PLMCenterOfMassOverride : Component
{
    public Transform? CenterOfMass { get; set; }

    public void Apply()
    {
        if (CenterOfMass.Exists())
            Get<Body>()?.CenterOfMass = Transform.ToLocalPoint(CenterOfMass.Position);
    }

    protected override void OnStart() => this.ExecuteNextUpdate(Apply);
}
