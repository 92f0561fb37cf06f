namespace Verdane.Content.Scenes;

/// <summary>A step that is done by taking a kind of weapon in hand.</summary>
public sealed record DrawnWeapon(WeaponTypes Type) : Staging(Site: null)
{
    internal override void Build(SceneObject root, StagedStep staged) =>
        root.Add(new HoldWeaponQuestController { questStep = staged.Step, weaponType = Type });
}
