/*
 * Adds fuel each frame while a caller keeps filling switched on, and raises OnRefill when the tank
 * reaches capacity. ForceRefill ends the same way without touching currentFuel, so
 * RunGeneratorButton goes by IsFull and not by the fuel level.
 */
namespace Verdane.Game.World;

/// <summary>A generator that must be filled with fuel before it can be started.</summary>
public sealed class GeneratorController : Component, IFillable
{
    public static readonly TriggerParameter TurnOnHash = new("TurnOn");

    [Wired] internal MusicFader musicFader;
    [Wired] internal MotionPlayer animator;
    [Wired] internal SoundSource pouringWaterSource;
    [Wired] internal SoundSource generatorMotorSource;
    internal float fuelMaxCapacity = 100;
    internal float currentFuel;
    internal float fillingSpeed = 1;

    private float maxPouringVolume;
    private bool isFilling;

    public event Action? OnRefill;

    public event Action? StartedRunning;

    public bool IsFull { get; private set; }

    public bool IsRunning { get; private set; }

    public void Fill(bool shouldFill)
    {
        isFilling = shouldFill;
        if (!shouldFill)
            musicFader.StartFadeOut();
    }

    public void ForceRefill() => OnRefilled();

    public void RunGeneratorButton()
    {
        if (!IsFull || generatorMotorSource.IsPlaying)
            return;

        animator.Fire(TurnOnHash);
        generatorMotorSource.Play();
        IsRunning = true;
        StartedRunning?.Invoke();
    }

    protected override void OnCreate() => maxPouringVolume = pouringWaterSource.Volume;

    protected override void OnFrame()
    {
        // At the default values, 100 units at 1 a second take 100 seconds of pouring.
        if (!isFilling || currentFuel >= fuelMaxCapacity)
            return;

        if (!pouringWaterSource.IsPlaying)
        {
            // Each new pour starts from the volume read in OnCreate, whatever the source's volume
            // has become since.
            pouringWaterSource.Volume = maxPouringVolume;
            pouringWaterSource.Play();
        }

        currentFuel += fillingSpeed * Time.Delta;
        if (currentFuel >= fuelMaxCapacity)
            OnRefilled();
    }

    private void OnRefilled()
    {
        // Listeners run before IsFull is set, so one that reads it during the first refill still
        // sees false.
        OnRefill?.Invoke();
        IsFull = true;
        musicFader.StartFadeOut();
    }
}
