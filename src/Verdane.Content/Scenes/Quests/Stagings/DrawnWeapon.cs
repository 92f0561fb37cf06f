namespace Verdane.Content.Scenes;

public sealed record DrawnWeapon(WeaponTypes Type) : Staging(Site: null)
{
    internal override void Build(SceneObject root, StagedStep staged) =>
        root.Add(new HoldWeaponQuestController { questStep = staged.Step, weaponType = Type });
}
