using Verdane.Game.Pellam;
using Verdane.Headset;

namespace Verdane.Scenarios;

/// <summary>The player's head and hands in a headset. They move the very devices that a person at the keyboard moves, at human speed.</summary>
public static class HandActions
{
    private const float LongestAct = 12;

    extension(PlayedGame game)
    {
        public SimulatedHeadset Headset => (SimulatedHeadset)XrSession.Available!;

        public ScriptedHand LeftHand => new(game, game.Headset.Left);

        public ScriptedHand RightHand => new(game, game.Headset.Right);

        /// <summary>Turns the head to a point, and keeps looking there.</summary>
        public async Task LookAt(Func<Vector3> point)
        {
            game.Headset.Head.LookAt(point);
            await game.Until(() => game.Headset.Head.HasFound, LongestAct);
        }

        public Task LookAt(Component thing) => game.LookAt(() => thing.Transform.Position);
    }

    /// <summary>One hand. Each act fails the scenario if it comes to nothing.</summary>
    public sealed class ScriptedHand(PlayedGame game, SimulatedHand hand)
    {
        public PLMGrabbable? Held => hand.Held;

        public async Task Take(PLMGrabbable thing)
        {
            await game.LookAt(thing);
            await Finish(() => hand.Take(thing), $"take {thing.Object.Name}");
            Assert.Same(thing, hand.Held);
        }

        /// <summary>Puts down what the hand holds, where the player looks.</summary>
        public Task PutDown() => Finish(hand.PutDown, "put it down");

        /// <summary>Puts what the hand holds into a holster, or draws what is there.</summary>
        public Task UseHolster(int number) => Finish(() => hand.UseHolster(number), $"use holster {number}");

        /// <summary>Drops what the hand holds into the backpack.</summary>
        public Task Stash() => Finish(hand.Stash, "stash it");

        /// <summary>Works the slide, bolt or pump of a gun.</summary>
        public Task Pull(PLMCockingHandle part) => Finish(() => hand.Do(Pulling.Rack(hand, part)), $"work {part.Object.Name}");

        public Task Throw(Vector3 target) => Finish(() => hand.Throw(target), "throw it");

        private async Task Finish(Action act, string what)
        {
            act();
            await game.Until(() => !hand.IsBusy, LongestAct, what);
            Assert.True(hand.Refusal is null, $"The hand could not {what}: {hand.Refusal}.");
        }
    }
}
