namespace Verdane.Game.VrWeapons;

/// <summary>One thing to do to load a weapon.</summary>
public abstract class ReloadSequenceStep : Component
{
    protected ReloadTypeSequenceHandler Handler { get; private set; } = null!;

    public virtual void OnStepStarted() { }

    public virtual void OnStepFinished() { }

    public virtual void OnReloadStarted() { }

    public virtual void OnReloadFinished() { }

    public virtual void OnReloadCanceled() { }

    public abstract bool IsStepCompleted();

    public void Initialize(ReloadTypeSequenceHandler handler) => Handler = handler;

    protected bool IsAutomatic(List<EnumToData<WeaponReloadMode, bool>> modes) =>
        modes.Find(mode => mode.Platform == Handler.ReloadMode) is { Data: true };

    /// <summary>Has the part blink that the player should see to, unless nothing is left to do there.</summary>
    protected void HighlightCurrentElement(HighlightElement? element) =>
        Handler.ReloadHighlightController.HighlightElement(element, IsStepCompleted());
}
