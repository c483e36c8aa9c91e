using Slipline.Engine.Assets;
using Slipline.Game.Events.TrafficWeave;
using Slipline.Game.Modes.Battle;
using Slipline.Game.Modes.Campaign;
using Slipline.Game.Modes.FreeRide;
using Slipline.Game.Tutorials;
using static Slipline.Game.Tutorials.TutorialKeyHint;

namespace Slipline.Content.Screens;

/// <summary>The steps of all tutorials: at most three each, as the player is waiting to drive.</summary>
internal static class TutorialContent
{
    public static void Register(AssetRegistry assets)
    {
        Add(
            EliminationModeTutorial.ReplicasKey,
            new("Tutorial.Campaign.Drive") { KeyHints = [Steer, LaneAssist, Accelerate] },
            new("Tutorial.Campaign.Gates") { BubbleKey = "Tutorial.Campaign.Bubble" }
        );
        Add(
            FreeRideTutorial.ReplicasKey,
            new("Tutorial.FreeRide.Passes") { BubbleKey = "Tutorial.FreeRide.Bubble" },
            new("Tutorial.FreeRide.Drift") { KeyHints = [Handbrake, DriftMode] },
            new("Tutorial.FreeRide.End") { KeyHints = [Pause] }
        );
        Add(HpBarTutorial.ReplicasKey, new TutorialReplica("Tutorial.HitPoints.Damage") { BubbleKey = "Tutorial.HitPoints.Bubble" });
        Add(
            BattleModeTutorial.ReplicasKey,
            new("Tutorial.Battle.Lead") { BubbleKey = "Tutorial.Battle.Bars" },
            new("Tutorial.Battle.Win") { BubbleKey = "Tutorial.Battle.Clock" }
        );
        Add(
            TrafficWeaveEventTutorial.ReplicasKey,
            new("Tutorial.Weave.Points") { BubbleKey = "Tutorial.Weave.Multipliers" },
            new("Tutorial.Weave.Hits") { BubbleKey = "Tutorial.Weave.Lives" }
        );

        void Add(string key, params TutorialReplica[] steps) => assets.Register(key, () => new TutorialReplicas(steps));
    }
}
