using Verdane.Game.Pellam;
using Verdane.Game.VrWeapons;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>A gun for physics hands while it is put together: what its kind of mechanism is built on.</summary>
internal sealed class GunDraft
{
    private const float ShotPulse = 0.7f;

    private readonly List<WeaponPartData> holds;

    public GunDraft(GunParts parts, PLMGunBase gun, WeaponBehaviorToPLMGunProxy proxy, GunSounds sounds)
    {
        (Parts, Gun, Proxy, Sounds) = (parts, gun, proxy, sounds);
        Grabbable = Root.Require<PLMGrabbable>();
        holds = [new(WeaponPart.Firearm, Grabbable)];
        Highlight = Root.Add(new ReloadHighlightController { highlightColor = Palette.Lamplight.WithAlpha(0.75f) });
        Slot = new PLMMagazineSlotController { plmGun = gun, firearm = parts.Gun };
        Reload = new WeaponReloadController { Firearm = parts.Gun, Gun = gun, MagazineSlotController = Slot };
        Button = new PLMMagazineOnButtonChanger
        {
            reloadInput = HandControls.OfEither(static hand => hand.PrimaryButton),
            touchpadReloadInputActivation = HandControls.OfEither(static hand => hand.Secondary2DAxisClick),
            weaponReloadController = Reload, itemBehavior = parts.Gun, gunBase = gun,
        };
    }

    public GunParts Parts { get; }

    public PLMGunBase Gun { get; }

    public WeaponBehaviorToPLMGunProxy Proxy { get; }

    public GunSounds Sounds { get; }

    public PLMGrabbable Grabbable { get; }

    public PLMMagazineSlotController Slot { get; }

    public WeaponReloadController Reload { get; }

    public PLMMagazineOnButtonChanger Button { get; }

    public ReloadHighlightController Highlight { get; }

    /// <summary>What loads it again as its player left it.</summary>
    public FirearmReloader Reloader { get; } = new();

    /// <summary>What takes in rounds that stay in the gun.</summary>
    public PLMSocket? Rounds { get; set; }

    /// <summary>Stand-ins for the rounds in the gun, which friends have no copies of.</summary>
    public List<SceneObject> FriendsRounds { get; } = [];

    public SceneObject Root => Parts.Root;

    public SceneObject Model => Parts.Model;

    public GunDesign Design => Parts.Design;

    public WeaponModel Shape => Parts.Design.Model;

    public static HighlightElement Blinking(SceneObject part) =>
        part.Add(new HighlightElement { renderers = [.. part.GetAllInChildren<MeshVisual>(includeInactive: true)] });

    /// <summary>A part that a hand can hold as well.</summary>
    public void AddHold(WeaponPart part, PLMGrabbable grabbable) => holds.Add(new(part, grabbable));

    public void AddSequence(WeaponReloadMode mode, params List<ReloadSequenceStep> steps) => Reload.reloadHandlers.Add(new()
    {
        reloadMode = mode,
        reloadSequenceSteps = steps,
        togglableReloadComponents = [.. steps.OfType<IReloadTogglableComponent>()],
        ReloadHighlightController = Highlight,
    });

    /// <summary>The part that a hand draws back, and what shows in the port. It shares the gun's origin.</summary>
    public HighlightElement AddHandle(PLMCockingHandle handle, float travel, Hold? hold = null)
    {
        var part = GunHandles.Add(Model, Shape.Slide!, Grabbable, handle, travel, hold);
        Gun.CockingHandle = handle;
        AddHold(WeaponPart.Gate, handle.Grabbable!);
        var blinking = Blinking(part);
        ChamberedRounds.Add(Model, part, Shape, Parts.Gun.AdditionalType);
        return blinking;
    }

    /// <summary>Adds what every gun ends up with, once its mechanism is there.</summary>
    public void Finish(AmmoCounter counter)
    {
        (Slot.ammoCounter, Slot.firearmReloader) = (counter, Reloader);
        (Reloader.firearm, Reloader.gun, Reloader.magazineSlotController) = (Parts.Gun, Gun, Slot);
        Sounds.ammoSocket = Rounds ?? Gun.AmmoSocket;
        Gun.CockingHandle!.EjectReached.Wire(Proxy.NoteChamber);
        Root.Add(Reloader);
        Root.Add(Slot);
        Root.Add(Reload);
        Root.Add(Button);
        Root.Add(new WeaponPartsToGrab { weaponPartDataList = holds });
        Root.Add(new PLMGunHapticController
        {
            plmGun = Gun, itemBehavior = Parts.Gun, ammoSocket = Sounds.ammoSocket, hapticAmplitude = MathF.Min(1, ShotPulse * Design.Kick),
        });
        Root.Add(new RemotePlayersInteractionController
        {
            itemBehavior = Parts.Gun, ownersReadout = counter.Object.Parent, remoteRounds = FriendsRounds,
        });
        if (Gun.StabilizerGrabbable is { } foreGrip)
            Root.Add(new WeaponGrabbablesController { reloadController = Reload, stabilizers = [foreGrip] });
    }
}
