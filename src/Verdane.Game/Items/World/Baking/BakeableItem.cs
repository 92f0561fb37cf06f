/*
 * Runs a bake timer while the food is both attached and touching a campfire. The attach event and
 * the trigger callbacks meet in TryStartBaking, which starts the routine that advances
 * CurrentBakeTime, tints the model and calls Bake or Burn. Losing either condition leads to
 * StopBaking. State changes pass through Become, which writes them to bakeableData.
 */
namespace Verdane.Game.Items;

/// <summary>Food that bakes, and then burns, while it is held in a campfire on a stick.</summary>
public sealed class BakeableItem : Component
{
    private const float StopSmokingDelay = 0.5f;

    [Wired] internal CollectableBehavior collectableBehavior;
    [Wired] internal BakeableItemsListComponent bakeableData;
    [Wired] internal AttachableItem attachableItem;
    [Wired] internal SoundSource fryingAudioSource;
    [Wired] internal MeshVisual model;

    /// <summary>Holds the two smokes, and is kept upright.</summary>
    [Wired] internal Transform particles;

    [Wired] internal ParticleEmitter bakingEffect;
    [Wired] internal ParticleEmitter burningEffect;

    /// <summary>The look of each <see cref="BakeState"/>.</summary>
    internal List<Mesh> stateMeshes = [];

    /// <summary>What the model darkens to on its way to the next state.</summary>
    internal Color scorchedTint = Color.Gray;

    internal float minTimeToBake = 5;
    internal float maxTimeToBake = 9;

    /// <summary>
    /// A copy of bakeableData.BakeState, which ShowItemState reads back.
    /// </summary>
    private BakeState state;
    private bool isBaking;
    private bool isInCampfire;

    public event Action<BakeState>? OnBakedStageChanged;

    public float CurrentBakeTime { get; private set; }

    public float MinTimeToBake => minTimeToBake;

    /// <summary>
    /// Burned shares the burning smoke with Baked, so StopBaking still picks the right emitter
    /// after Burn has changed the state.
    /// </summary>
    private ParticleEmitter CurrentSmoke => state == BakeState.Raw ? bakingEffect : burningEffect;

    /// <summary>Eased, so that the food only colours near the end of a state.</summary>
    private float Progress => Easing.InCircular(state == BakeState.Raw
        ? Scalar.Share(0, minTimeToBake, CurrentBakeTime)
        : Scalar.Share(minTimeToBake, maxTimeToBake, CurrentBakeTime));

    protected override void OnEnable()
    {
        collectableBehavior.OnInit += ShowItemState;
        attachableItem.OnAttach += TryStartBaking;
        attachableItem.OnDetach += StopBaking;
        ShowItemState();
    }

    protected override void OnDisable()
    {
        collectableBehavior.OnInit -= ShowItemState;
        attachableItem.OnAttach -= TryStartBaking;
        attachableItem.OnDetach -= StopBaking;
        isBaking = isInCampfire = false;
        CurrentBakeTime = 0;
    }

    /// <summary>Not only on entering: the food may be put on the stick when it is over the fire already.</summary>
    protected override void OnTriggerStay(Collider other)
    {
        if (other.Get<Campfire>() is null)
            return;
        isInCampfire = true;
        TryStartBaking();
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (other.Get<Campfire>() is null)
            return;
        isInCampfire = false;
        StopBaking();
    }

    private void TryStartBaking()
    {
        // OnTriggerStay calls this repeatedly, so isBaking keeps a second routine from running
        // beside the first.
        if (isBaking || !isInCampfire || state == BakeState.Burned || !attachableItem.IsAttached)
            return;
        if (collectableBehavior.ItemData.Has(ItemAttribute.Bakeable))
            StartRoutine(BakeOverFire());
    }

    private IEnumerator<Wait> BakeOverFire()
    {
        isBaking = true;
        // Progress within a state is not kept: raw food starts again at 0, and baked food at 5 by
        // default, which leaves 4 seconds until it burns.
        CurrentBakeTime = state == BakeState.Baked ? minTimeToBake : 0;
        CurrentSmoke.Play();
        fryingAudioSource.Play();
        while (isBaking)
        {
            particles.Rotation = Quaternion.Identity;
            CurrentBakeTime += Time.Delta;
            model.Tint = Color.Mix(Color.White, scorchedTint, Progress);
            // The timer runs on through both states: by default raw food bakes past 5 seconds and
            // burns past 9 in the same loop.
            if (state == BakeState.Baked && CurrentBakeTime > maxTimeToBake)
                Burn();
            else if (state == BakeState.Raw && CurrentBakeTime > minTimeToBake)
                Bake();
            yield return Wait.Frame;
        }
    }

    private void Bake()
    {
        // Baking goes on without a StopBaking here, so the smokes are swapped by hand.
        bakingEffect.Stop();
        burningEffect.Play();
        Become(BakeState.Baked);
        if (collectableBehavior.IsOwnedLocally)
            QuestsManager.Current?.UpdateStepProgress(QuestStepType.BakeItem, collectableBehavior.ItemId, 1);
        OnBakedStageChanged?.Invoke(BakeState.Baked);
    }

    private void Burn()
    {
        // Set before StopBaking, which hands this field to Become and so stores the burned state.
        state = BakeState.Burned;
        StopBaking();
        OnBakedStageChanged?.Invoke(BakeState.Burned);
    }

    private void StopBaking()
    {
        if (!isBaking)
            return;
        isBaking = false;
        fryingAudioSource.Stop();
        // Stops the bake loop and any earlier smoke delay. It has to precede StartRoutine, or it
        // would cancel the new delay as well.
        StopRoutines();
        StartRoutine(StopSmokingLater(CurrentSmoke));
        // When baking is merely interrupted the state stays the same, but this still clears the
        // tint through ShowItemState.
        Become(state);
    }

    private IEnumerator<Wait> StopSmokingLater(ParticleEmitter smoke)
    {
        yield return Wait.Seconds(StopSmokingDelay);
        // If baking has resumed during the delay, the smoke is in use again and must keep playing.
        if (!isBaking)
            smoke.Stop();
    }

    /// <summary>Every peer shows the new state, but only the owner turns the object into the other item.</summary>
    private void Become(BakeState newState)
    {
        if (collectableBehavior.IsOwnedLocally)
            collectableBehavior.Init(bakeableData.GetItemBasedOnBakeState(newState));
        // Written after Init, because an OnInit raised during Init could clear a state that was
        // set before it.
        bakeableData.BakeState = newState;
        ShowItemState();
    }

    private void ShowItemState()
    {
        state = bakeableData.BakeState;
        // The enum value is the index, so stateMeshes needs three entries in the order raw, baked,
        // burned.
        model.Mesh = stateMeshes[(int)state];
        model.Tint = Color.White;
    }
}
