/*
 * Takes over a set of weapon models, scales them to the camera's view, centres them on the
 * container and shows them one at a time. AssignWeaponsModels has to run before EnableWeaponModel,
 * which looks the id up in the stored set. OnFrame turns whatever shownWeapon holds and does
 * nothing while it is null. Drawing icons is left to itemIconsRenderer and doesn't touch the
 * models here.
 */
namespace Verdane.Game.UI;

/// <summary>A stage that holds a model of every weapon, fitted to its camera, and turns the one on show.</summary>
public sealed class MenuWeaponModelController : Component
{
    private const float WeaponScaleFromCameraSize = 0.95f;

    [Wired] internal MenuItemsIconsRenderController itemIconsRenderer;

    /// <summary>Degrees a second.</summary>
    internal float weaponRotationSpeedX = 1;

    internal float weaponsScale = 1.5f;
    internal float maxAdditionalScaleIfSmall = 2;
    internal bool areHighQualityOfSkins = true;
    [Wired] internal SceneObject weaponsContainer;
    [Wired] internal SceneObject weaponsLights;
    [Wired] internal Camera cameraForModels;

    private Dictionary<int, SceneObject> weaponModelsById = [];
    private SceneObject? shownWeapon;

    public bool HasModels => weaponModelsById.Count > 0;

    public void AssignWeaponsModels(Dictionary<int, SceneObject> weaponsToAsign)
    {
        // Models that also appear in the new set survive; the others are destroyed here, because
        // the dictionary that holds them is about to be replaced.
        foreach (var replaced in weaponModelsById.Values.Except(weaponsToAsign.Values))
            replaced.Destroy();

        weaponModelsById = weaponsToAsign;
        foreach (var model in weaponModelsById.Values)
        {
            ShowcaseModel.Prepare(model, weaponsContainer);
            // BoundsOf doesn't ask for inactive parts, so the models have to be on while they are
            // measured. DeactivateAllWeapons hides them again at the end.
            model.SetActive(true);
            model.Get<WeaponSkinsEquipper>()?.AreHighQualityMaterials = areHighQualityOfSkins;
        }

        ResizeAndRepositionWeapons();
        DeactivateAllWeapons();
    }

    /// <summary>
    /// An id that was not assigned throws, and by then the previous weapon is already hidden.
    /// </summary>
    public void EnableWeaponModel(int id, Vector3 rotateOffset)
    {
        DeactivateLastWeaponModel();
        shownWeapon = weaponModelsById[id];
        shownWeapon.SetActive(true);
        shownWeapon.Transform.LocalEuler = rotateOffset;
        SetLights(true);
    }

    public void DeactivateLastWeaponModel()
    {
        shownWeapon?.SetActive(false);
        shownWeapon = null;
    }

    public void DeactivateAllWeapons()
    {
        shownWeapon = null;
        foreach (var model in weaponModelsById.Values)
            model.SetActive(false);
    }

    public SceneObject GetWeaponObject(int id) => weaponModelsById[id];

    public void RotateWeapon(float x) => shownWeapon?.Transform.TurnAround(shownWeapon.Transform.Position, Vector3.Up, x);

    public void SetLights(bool shouldBeEnabled) => weaponsLights.SetActive(shouldBeEnabled);

    public void RenderItemIcon(int itemId, CameraTexture targetTexture) => itemIconsRenderer.RenderOfItemIcon(itemId, targetTexture);

    protected override void OnFrame() => RotateWeapon(weaponRotationSpeedX * Time.Delta);

    private void ResizeAndRepositionWeapons()
    {
        var stage = weaponsContainer.Transform.Position;
        var visible = 2 * cameraForModels.HalfSizeAt(Vector3.Distance(cameraForModels.Transform.Position, stage));
        // The order matters: the centre is measured at the final scale, and the pivot has to sit
        // in the centre before it is put on the stage.
        RescaleWeaponsModels(visible * WeaponScaleFromCameraSize);
        SetPivotOfWeaponToCenter();
        SetWeaponsModelsPositionToCameraCenter(stage);
    }

    private void RescaleWeaponsModels(Vector2 room)
    {
        foreach (var model in weaponModelsById.Values)
        {
            model.Transform.LocalScale *= weaponsScale;
            var size = ShowcaseModel.BoundsOf(model).Size;
            // The tighter side decides. With room for 1.9 by 0.95, a model of 1 by 0.25 grows 1.9
            // times, while one of 0.5 by 0.1 would need 3.8 and stops at the limit of 2.
            model.Transform.LocalScale *= Scalar.Clamp(MathF.Min(room.X / size.X, room.Y / size.Y), 0, maxAdditionalScaleIfSmall);
        }
    }

    /// <summary>Each model stays where it is, and from now on turns about its middle.</summary>
    private void SetPivotOfWeaponToCenter()
    {
        foreach (var model in weaponModelsById.Values)
        {
            var offCentre = ShowcaseModel.BoundsOf(model).Center - model.Transform.Position;
            model.Transform.Position += offCentre;
            // Children move along with their parent, so they are shifted back by the same amount
            // to keep the visible parts in place.
            foreach (var part in model.Children)
                part.Transform.Position -= offCentre;
        }
    }

    private void SetWeaponsModelsPositionToCameraCenter(Vector3 modelCenter)
    {
        foreach (var model in weaponModelsById.Values)
            model.Transform.Position = modelCenter;
    }
}
